using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.DesignSystem.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: GameModule<Quorzel.Ronda>(Colour = 0xFF2A446A)]

namespace Quorzel;

/// <summary>Equal cards in a new hand are announced, and whoever takes the card that was just played deals a blow.</summary>
public sealed class Ronda : FishingGame
{
    const int CardsEach = 3,
        Nobody = -1;
    const string Misa = "misa";

    static readonly string[] announcements = ["ronda", "tringa"];

    public override int NumOfCards => 40;

    public override string Cloth => "pomegranate";

    public override CardDesign Cards { get; } = new RondaCards();

    public override bool NamesDealer => true;

    public override bool ShowsStanding => false;

    public override string ScoresPopup => "Prefabs/Popups/Games/Ronda/RondaScores";

    static bool IsFreshDeal => CountIn("stack_p_0") == CardsEach && CountIn("stack_p_1") == CardsEach;

    public override List<JToken> GetTableStack() => CardsIn("stack_t_0", "stack_t_1", "stack_t_2");

    public override string GetThrowDestination() =>
        CountIn("stack_t_1") <= 3 ? "stack_t_1"
        : CountIn("stack_t_2") < CountIn("stack_t_0") ? "stack_t_2"
        : "stack_t_0";

    public override JObject? PlayerHandInfo(int playerIndex) =>
        Has("ronda", playerIndex) ? Info("games.ronda")
        : Has("tringa", playerIndex) ? Info("games.ronda.tringa")
        : null;

    public override JObject? PlayerHandScore(int playerIndex)
    {
        var scores = GameStore.Read("hs.scores") as JArray ?? [0, 0];
        return new()
        {
            ["score"] = scores[playerIndex],
            ["winning"] = (int)scores[playerIndex] == scores.Max(score => (int)score),
            ["state"] = "",
        };
    }

    public override bool HasCustomEffect() => true;

    public override List<List<JToken>> GetRoundScores() => [];

    /// <summary>Tells with new cards which of two announcements was the higher one.</summary>
    public override string GetCurrentLB(bool suppressOwn)
    {
        if (IsFreshDeal)
        {
            foreach (var kind in announcements)
            {
                if (
                    GameStore.ReadOld("last_" + kind) is not JArray { Count: 2 } heights
                    || heights.Any(height => height.Type == JTokenType.Null)
                )
                    continue;
                Compare(kind, (int)heights[0], (int)heights[1]);
                break;
            }
        }
        return base.GetCurrentLB(suppressOwn);
    }

    public override void ActionBubble()
    {
        if (!GameStore.InState("in_hand") || (int)GameStore.Read(Misa, Nobody) is not (>= 0 and var seat))
            return;
        EmitActionBubble(I18n.TFixer("games.ronda.misa") + " (+1)", seat, "text");
        PlayGameSound(Misa, false, 0);
        GameStore.Write(Misa, Nobody);
    }

    public override void PlaySounds(bool suppressOwn)
    {
        base.PlaySounds(false);
        if (suppressOwn || !IsFreshDeal)
            return;
        foreach (var kind in announcements)
        {
            if (Has(kind, 0) || Has(kind, 1))
                PlayGameSound(kind, false, 0);
        }
    }

    static bool Has(string announcement, int seat) => (bool)GameStore.ReadFromArray($"{announcement}.{seat}", false)!;

    static JObject Info(string term) => new() { ["hand_info"] = I18n.TFixer(term), ["suit"] = "" };

    static void Compare(string kind, int first, int second)
    {
        var term = "games.ronda." + (first == second ? "equal_" : "bigger_") + kind;
        var winner = GameStore.GetPlayer(first > second ? 0 : 1)?["login"].ToText() ?? "";
        PopupsScheduler.DismissAll();
        PopupsScheduler.Show(
            new Remark((first == second ? "equal_" : "bigger_") + kind + "_popup")
            {
                Header = I18n.T(term + ".title"),
                Message = I18n.T(term, "LOGIN", winner, InGamePopup.LineLength),
            }
        );
    }
}
