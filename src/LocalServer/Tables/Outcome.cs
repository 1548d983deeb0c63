namespace Quorzel.LocalServer.Tables;

enum Outcome
{
    Done,

    /// <summary>Said before, or no longer of use.</summary>
    Ignored,

    /// <summary>Against the rules; the client, which has already shown it, is put right.</summary>
    Refused,
}
