using Newtonsoft.Json.Linq;
using Quorzel.Rules.Leekha;

[assembly: GameModule<Quorzel.Leekha>(Colour = 0xFFA0182C)]

namespace Quorzel;

/// <summary>Tricks are to be avoided: hearts, the ten of diamonds and the queen of spades cost. Partners lose together.</summary>
public partial class Leekha : TrickGame
{
    protected const int Queen = 23,
        Ten = 34;

    public override bool HasOwnScores => true;

    /// <summary>Three cards go to the player on the right.</summary>
    public virtual bool PassesToRight => true;

    public override string? SoundOf(int card) => card is Queen or Ten ? "trix_queen" : null;

    public override string GetCurrentLB(bool suppressOwn)
    {
        var common = base.GetCurrentLB(false);
        return common == "" && !suppressOwn && IsWaitedFor("exchanging", "finished_exchange") ? "LeekhaPassCardsPopUp" : common;
    }

    public override List<JToken> GetStackCards(string stkName, string realStackName) =>
        realStackName.StartsWith("stack_p_", StringComparison.Ordinal)
            ? WholeHand(realStackName)
            : base.GetStackCards(stkName, realStackName);

    /// <summary>Whoever cannot follow must get rid of the queen or the ten.</summary>
    protected virtual bool ShedsWorst => true;

    public override JObject InvalidCards() =>
        ShedsWorst && GameStore.InState("in_hand") && GameStore.IsMyTurn() && GamesHelper.LedCard() is { } led
            ? Forbidden(hand => Penalties.Playable(hand, CardOf(led)))
            : base.InvalidCards();

    public void ExchangeCards(IEnumerable<int> cards) =>
        GameStore.UpdateGameState(new JObject { ["action"] = "exchange", ["cards"] = string.Join(',', cards) });

    public void DoubleMultiCards(IEnumerable<int> cards) =>
        GameStore.UpdateGameState(new JObject { ["action"] = "double_multi_and_ready", ["cards"] = new JArray(cards) });

    public void Ready() => GameStore.UpdateGameState(new JObject { ["action"] = "player_ready" });

    /// <summary>The game is in a state in which everybody answers, and the player has not.</summary>
    protected static bool IsWaitedFor(string state, string finished) =>
        GameStore.IAmPlaying()
        && GameStore.InState(state)
        && !(bool)GameStore.ReadFromArray($"hs.{finished}.{GameStore.GetMyIndex()}", false)!;
}
