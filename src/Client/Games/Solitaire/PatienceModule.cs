using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>A race in which everybody sorts the same cards.</summary>
public abstract class PatienceModule : RaceModule
{
    public override bool ShowsCardBacks => true;

    public override CardDesign Cards { get; } = new PatienceCards();

    /// <summary>As they lie, the player's own too.</summary>
    public override List<JToken> GetStackCards(string stkName, string realStackName) => [.. GameStore.GetStack(realStackName)];

    public override void DropCard(JObject drop, JObject extraArgs)
    {
        var to = drop["toStack"].ToText();
        PlayGameSound(to.Contains("foundation", StringComparison.Ordinal) ? "solitaire_foundation_card_played" : "card_played", false, 0);
        Send(
            new()
            {
                ["action"] = "move_card",
                ["from"] = drop["fromStack"],
                ["to"] = to,
                ["card_id"] = drop["id"],
            }
        );
    }

    /// <summary>Takes back the last move.</summary>
    public static void UndoMove()
    {
        GameStore.gameModule?.PlayGameSound("solitaire_undo", false, 0);
        Send(new() { ["action"] = "undo" });
    }
}
