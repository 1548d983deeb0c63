using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Omani;

namespace Quorzel.LocalServer.Tables.Omani;

// They weigh what lies on the table against the chance that their side gets it.
sealed partial class Omani61Game
{
    /// <summary>What a trump is worth to whoever keeps it, and what more for each step that it stands higher.</summary>
    const double KeptTrump = 4,
        KeptHeight = 0.4;

    public override JObject Choose(int seat) =>
        State == Partnering.State ? partners.Choose() : MoveOf(seat, HandOf(seat).MaxBy(card => Gain(seat, card)));

    double Gain(int seat, Card card)
    {
        var trick = OnTable.ToArray();
        trick[seat] = card;
        var holder = Order.Holder(trick, Leader);
        var isOurs = seat % 2 == holder % 2;
        var toCome = Enumerable.Range(1, Seats - 1).Select(i => (seat + i) % Seats).TakeWhile(other => other != Leader).ToArray();
        var others = toCome.Count(other => other % 2 != holder % 2);

        var unseen = Omani61Rules.Pack.Except(Seen).Except(HandOf(seat)).ToArray();
        var stronger = unseen.Length == 0 ? 0 : (double)unseen.Count(other => Order.Beats(other, trick[holder]!.Value)) / unseen.Length;
        var holds = Math.Pow(1 - stronger, Omani61Rules.CardsEach * others / 2.0);

        var value = trick.Sum(played => played is { } lying ? Omani61Rules.ValueOf(lying) : 0) + toCome.Length;
        return value * (isOurs ? 2 * holds - 1 : 1 - 2 * holds) - (card.Suit == trump ? KeptTrump + KeptHeight * Order.Height(card) : 0);
    }
}
