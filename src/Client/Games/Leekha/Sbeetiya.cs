using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Leekha;

[assembly: GameModule<Quorzel.Sbeetiya>(Colour = 0xFFA0182C)]

namespace Quorzel;

/// <summary>
/// Leekha with everybody for himself. The cards go to the left and to the right in turn, the queen and the ten may be
/// doubled, and whoever thinks to take no trick may say so.
/// </summary>
public sealed class Sbeetiya : Leekha
{
    public override bool AsksForFeedback => true;

    public override bool HasOwnScores => false;

    public override bool PassesToRight => (GameStore.Read("track_scores")?.Count() ?? 0) % 2 == 1;

    protected override bool ShedsWorst => false;

    protected override IEnumerable<int> SeatsOnSheet => Enumerable.Range(0, GameStore.GetNumPlayers());

    public override string? SoundOf(int card) => null;

    public override string GetCurrentLB(bool suppressOwn)
    {
        var common = base.GetCurrentLB(true);
        return common != "" ? common
            : IsWaitedFor("exchanging", "finished_exchange") ? "SbeetiyaPassCardsPopupNew"
            : IsWaitedFor("doubling", "finished_doubling") ? "DoublingCardsPopUp"
            : GameStore.IAmPlaying() && GameStore.InState("announcing") && HasAnnounced(GameStore.GetMyIndex()) is null
                ? "SbeetiyaAnnouncementPopupNew"
            : "";
    }

    /// <summary>Once all have answered, so that nobody goes by what another says.</summary>
    public override void ActionBubble()
    {
        base.ActionBubble();
        if (!GameStore.WasInState("announcing") || !GameStore.InState("in_hand"))
            return;
        for (var seat = 0; seat < GameStore.GetNumPlayers(); seat++)
        {
            if (HasAnnounced(seat) == true)
                EmitActionBubble(I18n.TFixer("sbeetiya.announced"), seat, "text");
        }
    }

    public override List<JToken> GetCircleStackCards(string stkName, string realStackName, bool closeCards) =>
        realStackName.StartsWith("stack_p_", StringComparison.Ordinal)
            ? PartOfHand(realStackName, closeCards)
            : [.. GameStore.GetStack(realStackName)];

    public override bool IsWonByFewest => true;

    /// <summary>The lowest is the best.</summary>
    public override JObject ScoresInfo(JArray scores) =>
        base.ScoresInfo(scores).Count == 0
            ? []
            : new JObject { ["min"] = scores.Max(score => (float)score), ["max"] = scores.Min(score => (float)score) };

    protected override int CountScore(int seat)
    {
        Card[] doubled =
        [
            .. (GameStore.Read("hs.doubled_cards") ?? new JArray()).SelectMany(cards => cards).Select(card => new Card((int)card)),
        ];
        var cost = (bool)GameStore.ReadFromArray($"hs.has_eaten.{seat}", false)!
            ? PenaltiesOf(seat).Sum(card => SbeetiyaScore.Of(card, doubled))
            : SbeetiyaScore.NoTrick;
        return HasAnnounced(seat) == true ? 2 * cost : cost;
    }

    /// <summary>That the seat will take no trick; none until it has answered.</summary>
    static bool? HasAnnounced(int seat) => (bool?)GameStore.ReadFromArray($"hs.has_announced_no_eat.{seat}", null);
}
