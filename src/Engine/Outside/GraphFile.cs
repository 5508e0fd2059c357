using System.Buffers.Binary;
using System.Numerics;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>
/// One record of lists in a file: the published format MS-NRBF. Only what such a record needs is written, and only that is read:
/// the named class and lists of texts, whole numbers and floats. Nothing in a file can make anything else.
/// Behind the record, where other readers no longer look, stands a sum over all of it: not one changed byte goes unseen.
/// </summary>
public static class GraphFile
{
    const string library = "Campaign Atlas";

    /// <summary>Far beyond the largest game: a file that was made to fill the memory is refused like any damaged one.</summary>
    const int mostBytes = 1 << 25, mostPlaces = 1 << 20;

    /// <summary>Bytes that are no letters would take three times their room when they are written again.</summary>
    static readonly UTF8Encoding letters = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    /// <summary>Lists of lists of lists, and a text in them.</summary>
    const int deepest = 4;

    const byte header = 0, classWithTypes = 5, text = 6, reference = 9, absent = 10, end = 11, libraryName = 12, absentFew = 13, absentMany = 14,
        listOfLists = 7, numbers = 15, texts = 17;

    public static void Write(Stream stream, object record) => new Writer(stream).Write(record);

    /// <exception cref="InvalidDataException">The file is damaged, cut off or of another kind.</exception>
    public static T Read<T>(Stream stream) where T : new()
    {
        if (stream.Length > mostBytes) throw new InvalidDataException("This file is too large.");
        byte[] bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        try
        {
            return new Reader(bytes).Read<T>();
        }
        catch (Exception error) when (error is ArgumentException or IndexOutOfRangeException or InvalidCastException or OverflowException)
        {
            throw new InvalidDataException("This file is damaged.", error);
        }
    }

    /// <summary>As if it had been written and read: neither knows of the other's changes.</summary>
    public static T Copy<T>(T record) where T : new()
    {
        var copy = new T();
        foreach (var member in Members(typeof(T))) member.SetValue(copy, Copy((Array)member.GetValue(record)!));
        return copy;
    }

    static Array Copy(Array list)
    {
        var copy = (Array)list.Clone();
        if (copy is Array?[] rows)
            for (int i = 0; i < rows.Length; i++)
                if (rows[i] is { } row) rows[i] = Copy(row);
        return copy;
    }

    /// <summary>Of bytes that come one part after the other; all parts but the last are multiples of eight.</summary>
    static uint Sum(uint sum, ReadOnlySpan<byte> bytes)
    {
        foreach (ulong eight in MemoryMarshal.Cast<byte, ulong>(bytes)) sum = BitOperations.Crc32C(sum, eight);
        foreach (byte one in bytes[(bytes.Length & ~7)..]) sum = BitOperations.Crc32C(sum, one);
        return sum;
    }

    static FieldInfo[] Members(Type record) => record.GetFields(BindingFlags.Instance | BindingFlags.Public);

    /// <summary>int, float or string, however deep the lists go.</summary>
    static Type Core(Type type) => type.IsArray ? Core(type.GetElementType()!) : type;

    static byte Primitive(Type core) => core == typeof(int) ? (byte)8 : core == typeof(float) ? (byte)11 : throw new ArgumentException($"No lists of {core}");

    /// <summary>"System.Int32[][]" for the member of that type.</summary>
    static string Name(Type type) => type.IsArray ? Name(type.GetElementType()!) + "[]" : type.FullName!;

    sealed class Writer(Stream stream)
    {
        // Small: a game is saved every turn, and would leave megabytes behind each time.
        readonly byte[] buffer = new byte[1 << 16];
        uint sum;
        int used, lastId = 2;
        readonly Dictionary<string, int> known = new(StringComparer.Ordinal);
        readonly Queue<(int Id, Array List)> waiting = [];

        public void Write(object record)
        {
            Byte(header); Int(1); Int(-1); Int(1); Int(0);
            Byte(libraryName); Int(2); Text(library);
            var members = Members(record.GetType());
            Byte(classWithTypes); Int(1); Text(record.GetType().Name); Int(members.Length);
            foreach (var member in members) Text(member.Name);
            // String list 6, number list 7, any other class of the system 3.
            foreach (var member in members) Byte((byte)(member.FieldType.GetElementType()!.IsArray ? 3 : Core(member.FieldType) == typeof(string) ? 6 : 7));
            foreach (var member in members)
                if (member.FieldType.GetElementType()!.IsArray) Text(Name(member.FieldType));
                else if (Core(member.FieldType) != typeof(string)) Byte(Primitive(Core(member.FieldType)));
            Int(2);
            foreach (var member in members) Refer((Array?)member.GetValue(record));
            while (waiting.TryDequeue(out var next)) List(next.Id, next.List);
            Byte(end);
            Flush(used);
            Int((int)sum);
            Flush(used);
        }

        void Refer(Array? list)
        {
            if (list is null)
            {
                Byte(absent);
                return;
            }
            waiting.Enqueue((++lastId, list));
            Byte(reference); Int(lastId);
        }

        void List(int id, Array list)
        {
            switch (list)
            {
                case int[] ints: Numbers(id, 8, MemoryMarshal.AsBytes<int>(ints), ints.Length); break;
                case float[] floats: Numbers(id, 11, MemoryMarshal.AsBytes<float>(floats), floats.Length); break;
                case string?[] words:
                    Byte(texts); Int(id); Int(words.Length);
                    foreach (string? word in words) Word(word);
                    break;
                default:
                    var element = list.GetType().GetElementType()!;
                    Byte(listOfLists); Int(id); Byte(1); Int(1); Int(list.Length);
                    if (Core(element) == typeof(string) && !element.GetElementType()!.IsArray) Byte(6);
                    else if (!element.GetElementType()!.IsArray) { Byte(7); Byte(Primitive(Core(element))); }
                    else { Byte(3); Text(Name(element)); }
                    foreach (Array? row in list) Refer(row);
                    break;
            }
        }

        void Numbers(int id, byte kind, ReadOnlySpan<byte> bytes, int count)
        {
            Byte(numbers); Int(id); Int(count); Byte(kind);
            Bytes(bytes);
        }

        // A text that comes again is only referred to: most places of a game hold the same few.
        void Word(string? word)
        {
            if (word is null) Byte(absent);
            else if (known.TryGetValue(word, out int id)) { Byte(reference); Int(id); }
            else
            {
                known[word] = ++lastId;
                Byte(text); Int(lastId); Text(word);
            }
        }

        void Byte(byte value) { Room(1); buffer[used++] = value; }

        void Int(int value)
        {
            Room(4);
            BinaryPrimitives.WriteInt32LittleEndian(buffer.AsSpan(used), value);
            used += 4;
        }

        void Text(string value)
        {
            int left = Encoding.UTF8.GetByteCount(value);
            for (; left >= 128; left >>= 7) Byte((byte)(left | 128));
            Byte((byte)left);
            Bytes(Encoding.UTF8.GetBytes(value));
        }

        void Bytes(ReadOnlySpan<byte> bytes)
        {
            while (bytes.Length > 0)
            {
                Room(1);
                var part = bytes[..Math.Min(bytes.Length, buffer.Length - used)];
                part.CopyTo(buffer.AsSpan(used));
                used += part.Length;
                bytes = bytes[part.Length..];
            }
        }

        void Room(int bytes)
        {
            if (used + bytes > buffer.Length) Flush(used & ~7);
        }

        void Flush(int count)
        {
            sum = Sum(sum, buffer.AsSpan(0, count));
            stream.Write(buffer, 0, count);
            buffer.AsSpan(count, used - count).CopyTo(buffer);
            used -= count;
        }
    }

    sealed class Reader(byte[] bytes)
    {
        int at, depth, places;
        readonly Dictionary<int, object> objects = [];

        // Where a list or a text is still to come: it stands further on in the file.
        readonly List<(Array List, int Place, int Id)> missing = [];
        readonly HashSet<Array> placed = [];

        public T Read<T>() where T : new()
        {
            Expect(Byte() == header && Int() == 1);
            at += 12;
            Expect(Byte() == libraryName);
            int libraryId = Int();
            Text();
            Expect(Byte() == classWithTypes && Int() == 1 && Text() == typeof(T).Name);
            // A newer version of the game may know more of them.
            string[] members = new string[Length()];
            for (int i = 0; i < members.Length; i++) members[i] = Text();
            byte[] kinds = [.. members.Select(_ => Byte())];
            foreach (byte kind in kinds) SkipType(kind);
            Expect(Int() == libraryId);
            object?[] values = new object?[members.Length];
            for (int i = 0; i < values.Length; i++) Value(values, i);
            byte next;
            while ((next = Byte()) != end) Record(next);
            // A file from elsewhere may have no sum.
            if (at < bytes.Length) Expect((int)Sum(0, bytes.AsSpan(0, at)) == Int() && at == bytes.Length);
            foreach (var (list, place, id) in missing) Put(list, place, Known(id));
            var record = new T();
            foreach (var member in Members(typeof(T)))
                member.SetValue(record, values.ElementAtOrDefault(Array.IndexOf(members, member.Name)) ?? throw new InvalidDataException($"{member.Name} is missing."));
            return record;
        }

        void SkipType(byte kind)
        {
            if (kind == 7) Byte();
            else if (kind == 3) Text();
            else Expect(kind == 6);
        }

        /// <summary>A member or an element: here, further on, or absent.</summary>
        void Value(Array list, int place)
        {
            switch (Byte())
            {
                case reference: missing.Add((list, place, Int())); break;
                case absent: break;
                case var other:
                    Expect(++depth <= deepest);
                    Put(list, place, Record(other));
                    depth--;
                    break;
            }
        }

        /// <summary>A text may stand in many places. A list has one: a few bytes that named it again would become a full list when it is written, and fill the disk.</summary>
        void Put(Array list, int place, object made)
        {
            Expect(made is string || placed.Add((Array)made));
            list.SetValue(made, place);
        }

        object Record(byte kind)
        {
            int id = Int();
            object made = kind switch
            {
                text => Text(),
                numbers => Numbers(),
                texts => Texts(),
                listOfLists => Lists(),
                _ => throw new InvalidDataException($"This file holds something unknown ({kind})."),
            };
            Expect(objects.Count < mostPlaces && objects.TryAdd(id, made));
            return made;
        }

        Array Numbers()
        {
            int count = Int();
            byte kind = Byte();
            Expect(kind is 8 or 11 && count >= 0 && count <= (bytes.Length - at) / 4);
            Array list = kind == 8 ? new int[count] : new float[count];
            Buffer.BlockCopy(bytes, at, list, 0, 4 * count);
            at += 4 * count;
            return list;
        }

        string?[] Texts()
        {
            string?[] list = new string?[Length()];
            for (int i = 0; i < list.Length; i++)
                switch (Byte())
                {
                    case text: objects.Add(Int(), list[i] = Text()); break;
                    case reference:
                        int id = Int();
                        if (objects.TryGetValue(id, out object? known)) list[i] = (string)known;
                        else missing.Add((list, i, id));
                        break;
                    case absent: break;
                    case absentFew: i += Absent(Byte()); break;
                    case absentMany: i += Absent(Int()); break;
                    default: throw new InvalidDataException("A list of texts holds something else.");
                }
            return list;
        }

        Array Lists()
        {
            Expect(Byte() == 1 && Int() == 1);
            int count = Length();
            byte kind = Byte();
            Type element = kind switch
            {
                6 => typeof(string[]),
                7 => Byte() switch { 8 => typeof(int[]), 11 => typeof(float[]), _ => throw new InvalidDataException("A list of unknown numbers.") },
                3 => Text() switch
                {
                    "System.String[][]" => typeof(string[][]),
                    "System.Int32[][]" => typeof(int[][]),
                    "System.Single[][]" => typeof(float[][]),
                    _ => throw new InvalidDataException("A list of something unknown."),
                },
                _ => throw new InvalidDataException("A list of something unknown."),
            };
            var list = Array.CreateInstance(element, count);
            for (int i = 0; i < count; i++)
            {
                byte next = Byte();
                if (next == absentFew) i += Absent(Byte());
                else if (next == absentMany) i += Absent(Int());
                else
                {
                    at--;
                    Value(list, i);
                }
            }
            return list;
        }

        object Known(int id) => objects.GetValueOrDefault(id) ?? throw new InvalidDataException("Something is referred to that isn't there.");

        /// <summary>Of a list whose places may be empty and then take no room in the file.</summary>
        int Length()
        {
            int count = Int();
            Expect(count >= 0 && count <= mostPlaces - places);
            places += count;
            return count;
        }

        /// <summary>The places to pass over besides the one that the loop goes on by itself.</summary>
        static int Absent(int count)
        {
            Expect(count is > 0 and <= mostPlaces);
            return count - 1;
        }

        byte Byte() => bytes[at++];

        int Int()
        {
            int value = BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(at, 4));
            at += 4;
            return value;
        }

        string Text()
        {
            int length = 0, shift = 0;
            byte part;
            do
            {
                part = Byte();
                length |= (part & 127) << shift;
                shift += 7;
            }
            while (part >= 128 && shift < 35);
            Expect(length >= 0 && length <= bytes.Length - at);
            at += length;
            return letters.GetString(bytes, at - length, length);
        }

        static void Expect(bool holds)
        {
            if (!holds) throw new InvalidDataException("This file is damaged or not one of this game's.");
        }
    }
}
