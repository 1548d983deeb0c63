using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

public static partial class RegularGamesActions
{
    /// <param name="from">What has led the player there, and its id.</param>
    /// <param name="ai_option">How a computer partner is to play, sent under the option's type.</param>
    public static void JoinCompetitionsMatchmaking(
        Competition model,
        string paymentMethod,
        string? from,
        long? fromId,
        long? ai_id,
        string? ai_option,
        string? ai_option_type
    )
    {
        var request = new JObject
        {
            ["rapid_competition_id"] = model.rapid_competition_id,
            ["payment_method"] = paymentMethod,
            ["source"] = from,
            ["source_id"] = fromId,
        };
        if (ai_id is not null)
            request["ai_character_id"] = ai_id;
        if (!string.IsNullOrEmpty(ai_option) && !string.IsNullOrEmpty(ai_option_type))
            request["ai_partner_options"] = new JObject { [ai_option_type] = ai_option };
        CompetitionsMatchmakingPopUp.competition = paymentMethod == "tokens" ? model : null;
        QuorzelHandlers.VarduneLog(new CompetitionEvent("competition_rapid_matchmaking", model));
        Matchmake("rapid_competitions", UniduxWrapper.State.GetState<CompetitionState>().gameModule, request);
    }
}
