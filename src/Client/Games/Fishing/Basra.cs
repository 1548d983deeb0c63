using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.Basra>(Colour = 0xFF0D4B46)]

namespace Quorzel;

/// <summary>Whoever clears the table makes a basra.</summary>
public sealed class Basra : FishingGame
{
    const int Half = 26;

    public override bool HasTwoScores => true;

    public override string FirstHint => "basra.hint";

    public override string ScoresPopup => "Prefabs/Popups/Games/OldPopups/BasraScoresPopup";

    public override List<JToken> GetTableStack() => CardsIn("stack_t_0", "stack_t_1");

    public override string GetThrowDestination() => CountIn("stack_t_1") < CountIn("stack_t_0") ? "stack_t_1" : "stack_t_0";

    public override JObject? PlayerHandInfo(int playerIndex)
    {
        var basras = GameStore.Read("hs.num_basras") is JArray { Count: 2 } counts ? (int)counts[playerIndex] : 0;
        return new() { ["hand_info"] = basras > 0 ? basras : "", ["suit"] = basras > 0 ? "basra" : "" };
    }

    /// <summary>How many cards a seat has taken. Most of them bring points.</summary>
    public override JObject? PlayerHandScore(int playerIndex)
    {
        if (GameStore.Read("hs.num_eaten") is not JArray { Count: 2 } taken)
            return null;
        var state =
            (int)taken[playerIndex] > Half ? "winning"
            : (int)taken[1 - playerIndex] > Half ? "losing"
            : "";
        return new() { ["score"] = taken[playerIndex], ["state"] = state };
    }

    public override List<List<JToken>> GetRoundScores() => [];

    public override void PlaySounds(bool suppressOwn)
    {
        base.PlaySounds(false);
        if (GameStore.WasInState("in_hand") && GameStore.HasChanged("hs.num_basras"))
            PlayGameSound("basra", false, 0);
    }
}
