using System.Net.Http;

namespace Engine;

/// <summary>The world behind the network. Only whole addresses with http or https lead there.</summary>
public static class Web
{
    const int largest = 100_000;

    public static Uri? Address(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps) ? address : null;

    /// <summary>Reads a small text beside the running game.</summary>
    public static WebText Get(string address, Log log, double seconds = 10) => new(Read(address, log, TimeSpan.FromSeconds(seconds)));

    static async Task<string?> Read(string address, Log log, TimeSpan patience)
    {
        // The caller's frame goes on at once: the first use of the network takes a while.
        await Task.Yield();
        try
        {
            using var client = new HttpClient { Timeout = patience, MaxResponseContentBufferSize = largest };
            return await client.GetStringAsync(Address(address) ?? throw new HttpRequestException($"'{address}' is no web address.")).ConfigureAwait(false);
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or IOException or InvalidOperationException)
        {
            log.Write($"No answer from {address}: {error.Message}");
            return null;
        }
    }
}

/// <summary>A text that is on its way. A frame task waits for it frame by frame.</summary>
public sealed class WebText(Task<string?> reading)
{
    public bool HasEnded => reading.IsCompleted;

    /// <summary>Null while it is on its way, and when there is none; the log says why.</summary>
    public string? Text => reading.IsCompletedSuccessfully ? reading.Result : null;
}
