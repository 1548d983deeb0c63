namespace Quorzel;

public static partial class QuorzelAPI
{
    /// <summary>Tells the player what went wrong, in the popup that goes with the answer.</summary>
    public static void HandleErrors(HTTPResponse? response) => NotYet.Say("Telling players of a failed request");
}
