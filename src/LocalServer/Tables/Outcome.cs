namespace Quorzel.LocalServer.Tables;

enum Outcome
{
    Done,

    /// <summary>Done, but the game does not go on by it: all times run as before.</summary>
    Noted,

    /// <summary>Said before, or no longer of use.</summary>
    Ignored,

    /// <summary>Against the rules; the client, which has already shown it, is put right.</summary>
    Refused,
}
