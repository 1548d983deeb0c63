namespace Quorzel;

/// <summary>Answers whoever asks for what this client does not have. The server and links may know of more.</summary>
static partial class NotYet
{
    public static void Say(string what) => Log.InfoOnce($"{what} is not there yet");
}
