using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tables.Cards;

// Newer clients show how the cards are dealt, for as long as they are told. Nothing that players do meanwhile counts.
abstract partial class CardGame
{
    static readonly TimeSpan DealPlays = TimeSpan.FromSeconds(2.4);

    /// <summary>The cards are on their way.</summary>
    protected bool IsDealing { get; private set; }

    /// <summary>The hand is on, and begins once its cards have been seen to come.</summary>
    protected void ShowDeal()
    {
        State = TableState.Playing;
        (Turn, IsDealing, Pause) = (-1, true, DealPlays);
    }

    /// <param name="durations">Of other motions, by their names.</param>
    protected void DescribeDeal(JObject state, JObject? durations = null)
    {
        var times = durations ?? [];
        times["deal"] = DealPlays.TotalSeconds;
        state["fake_turn"] = IsDealing;
        state["animations"] = IsDealing ? new JArray(new JObject { ["type"] = "deal" }) : [];
        state["consts"] = new JObject { ["animations"] = new JObject { ["durations"] = times } };
    }
}
