using System.Globalization;

namespace Rules;

/// <summary>Numbers in the fixed places of texts, as saved games hold them.</summary>
public static class NumberText
{
    /// <summary>
    /// The number in one place of a text in which every number takes 2, 3 or 4 characters. "000-" is -1.
    /// </summary>
    public static int Int_Do_Get_Subject_From_RefString_neone(int subjectLength, int subject_ID, string refString)
    {
        if (subjectLength is < 2 or > 4) return -1;
        int start = Math.Max(0, subject_ID) * subjectLength;
        if (start + subjectLength > refString.Length) return 0;
        var place = refString.AsSpan(start, subjectLength);
        if (place[^1] == '-') return subjectLength == 4 ? -1 : 0;
        return int.TryParse(place, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : 0;
    }

    /// <summary>A number with too many digits keeps its first ones, a negative one becomes a dash behind zeros.</summary>
    public static void Int_Do_Set_Subject_To_RefString_neone(int subjectLength, int subject_ID, ref string refString, int value)
    {
        if (subjectLength is < 2 or > 4) return;
        if (string.IsNullOrEmpty(refString)) refString = new string('0', 10 * subjectLength);
        refString = string.Create(refString.Length, (refString, subjectLength, start: Math.Max(0, subject_ID) * subjectLength, value), static (span, put) =>
        {
            put.refString.CopyTo(span);
            WritePlace(span.Slice(put.start, put.subjectLength), put.value);
        });
    }

    /// <summary>Ten numbers, each in its place.</summary>
    public static string Places(int length, Func<int, int> number) => string.Create(10 * length, (length, number), static (span, all) =>
    {
        for (int i = 0; i < 10; i++) WritePlace(span.Slice(i * all.length, all.length), all.number(i));
    });

    static void WritePlace(Span<char> place, int value)
    {
        place.Fill('0');
        if (value < 0)
        {
            place[^1] = '-';
            return;
        }
        Span<char> digits = stackalloc char[10];
        value.TryFormat(digits, out int count, provider: CultureInfo.InvariantCulture);
        if (count >= place.Length) digits[..place.Length].CopyTo(place);
        else digits[..count].CopyTo(place[^count..]);
    }
}
