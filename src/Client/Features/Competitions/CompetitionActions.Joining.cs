using Quorzel.Models;

namespace Quorzel;

public sealed partial class CompetitionActions
{
    /// <param name="source">Where the player decided to join, and its id.</param>
    /// <param name="callback">Takes the place of the message that the request was sent.</param>
    public static void JoinCompetition(Competition competition, string? source, long? sourceId = null, Action? callback = null) => NotYet.Tell("Joining a competition");

    /// <param name="paymentMethod">"tokens", "generic_ticket" or "game_module_ticket".</param>
    /// <param name="aiOption">How a computer partner is to play, sent under the option's type.</param>
    public static void RequestToJoin(Competition competition, string paymentMethod, string? source, long? sourceId, Action? callback,
        long? aiCharacterId = null, string? aiOption = null, string? aiOptionType = null) => NotYet.Tell("Joining a competition");

    /// <summary>Joins a quick competition, or opens the one that the server suggests for it.</summary>
    public static void ValidateCompetitionProcess(Competition competition, string source) => NotYet.Tell("Joining a competition");
}
