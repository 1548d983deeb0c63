using System.Diagnostics;

namespace Quorzel.Engine;

/// <summary>The right to be the one window for a folder of saves, for two programs would undo what the other writes. It ends with the process.</summary>
public sealed class OnlyWindow : IDisposable
{
    const string FileName = "window.lock";

    /// <summary>The window may still be opening, or closing.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    readonly FileStream? held;

    OnlyWindow(FileStream? held) => this.held = held;

    /// <param name="folder">Of the saves.</param>
    /// <param name="pipe">Where the <see cref="LinkPipe"/> of the window that is open listens.</param>
    /// <param name="link">Handed to that window, which comes forward; may be empty.</param>
    /// <returns>None if another window is open, and has heard of it.</returns>
    /// <exception cref="TimeoutException">Another window is open, but does not answer.</exception>
    public static OnlyWindow? TakeOrKnock(string folder, string pipe, string link)
    {
        var start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start) < patience)
        {
            try
            {
                Directory.CreateDirectory(folder);
                return new(new FileStream(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
            }
            catch (IOException taken) when (IsTaken(taken))
            {
                if (LinkPipe.TrySend(pipe, link))
                    return null;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                // Where nothing can be written, nothing can be lost.
                return new(null);
            }
        }
        throw new TimeoutException("Quorzel is open already, but does not answer.");
    }

    public void Dispose() => held?.Dispose();

    /// <summary>As Windows, Linux and Macs say it.</summary>
    static bool IsTaken(IOException exception) => exception.HResult is unchecked((int)0x80070020) or 11 or 35;
}
