/*
 * Checks and carries out what a seat does in its turn: moving a card, recolouring, burning and
 * passing. Move finds the card and, by the name of the destination, hands it to PutInBank,
 * LayProperty, Build or Play. These make all their checks before they count the move and touch a
 * pile, so a refused move leaves the table as it was. Play creates the deed and passes it to
 * Begin, where the effect starts. A hand above the limit makes Pass wait for Burn, which then ends
 * the turn.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;
using Quorzel.Rules.Deal;

namespace Quorzel.LocalServer.Tables.Deal;

// What players do in their own turn.
sealed partial class DealGame
{
    /// <summary>
    /// While this holds and moves are left, Move accepts only the face "jail" and Pass is ignored.
    /// </summary>
    bool MustGoToJail(int seat) => InHand(seat, "jail") is not null;

    Outcome Move(int seat, JObject action)
    {
        // A copied card is named by its face, and is not in the hand.
        var isCopy = (bool?)action["abra_kadabra"] == true;
        // A missing card becomes -1 and fails the range check, which has to come before value is
        // used as an index into list.
        var value = (int?)action["card"] ?? -1;
        if (value < 0 || value >= list.All.Count || moves[seat] >= mostMoves[seat])
            return Outcome.Refused;
        var face = list[value];
        // For a copy, card is the abra_kadabra in the hand and face is what it imitates, so
        // card.Card.Value and value differ from here on.
        var card = isCopy ? InHand(seat, "abra_kadabra") : Hand(seat).Dealt.Find(held => held.Card.Value == value);
        if (card is null || (MustGoToJail(seat) && face.Name != "jail") || (isCopy && (!face.IsAction || face.Name == "abra_kadabra")))
            return Outcome.Refused;

        var (to, color) = ((string?)action["to_name"] ?? "", (string?)action["color"]);
        // Only the start of the name counts, and the cards go to the seat's own piles whatever
        // follows it. Anything that is neither bank nor prop is played on the table.
        var isDone =
            to.StartsWith("bank", StringComparison.Ordinal) ? !isCopy && PutInBank(seat, card, face)
            : to.StartsWith("prop", StringComparison.Ordinal)
                ? face.IsProperty ? LayProperty(seat, card, face, color)
                    : Build(seat, card, value, color)
            : face.IsAction && Play(seat, card, value, isCopy, action);
        if (isDone)
            idleTurns = 0;
        return isDone ? Outcome.Done : Outcome.Refused;
    }

    bool PutInBank(int seat, DealtCard card, DealCard face)
    {
        if (face.IsProperty || face.Name == rules.NeverBanked)
            return false;
        moves[seat]++;
        Hand(seat).Move(card, Bank(seat));
        return true;
    }

    bool LayProperty(int seat, DealtCard card, DealCard face, string? color)
    {
        if (color is null || !rules.Colors.Contains(color) || !face.Fits(color))
            return false;
        moves[seat]++;
        Lay(card, Hand(seat), seat, color);
        return true;
    }

    bool Build(int seat, DealtCard card, int value, string? color)
    {
        if (color is null || !MayBuild(seat, list[value].Name, color))
            return false;
        moves[seat]++;
        Lay(card, Hand(seat), seat, color);
        // A copied building is still an abra_kadabra underneath, so the face it stands for is kept
        // by card id.
        if (card.Card.Value != value)
            copies[card.Id] = value;
        return true;
    }

    bool MayBuild(int seat, string building, string color) =>
        IsComplete(seat, color)
        && rules.MayBuild(building, color, [.. SetOf(seat, color).Select(FaceOf).Where(face => face.IsBuilding).Select(face => face.Name)]);

    bool Play(int seat, DealtCard card, int value, bool isCopy, JObject action)
    {
        var face = list[value];
        // These are not played alone: buildings go through Build, the two payment extras come
        // along through Attached, and stop cards answer someone else's deed.
        if (face.IsBuilding || face.Name is "double_the_rent" or "force_to_pay" || DealRules.StopCards.Contains(face.Name))
            return false;
        var color = (string?)action["color"];
        if (face.Name == "rent" && (color is null || !face.Fits(color) || RentOf(seat, color) == 0))
            return false;
        // Each extra costs a move of its own. With a limit of 3 and one move made, rent with two
        // doubles would come to 1 + 1 + 2 = 4 and is refused.
        if (Attached(seat, face, action) is not { } attached || moves[seat] + 1 + attached.Length > mostMoves[seat])
            return false;

        moves[seat] += 1 + attached.Length;
        foreach (var extra in attached)
            Hand(seat).Move(extra, discards);
        // Moved after the extras so that it lies last in discards, which DoAtOnce and Happen count
        // on.
        Hand(seat).Move(card, discards);
        copied = isCopy ? value : null;
        deed = new Deed(face.Name, value, seat) { IsCopy = isCopy, IsForced = attached.Any(extra => FaceOf(extra).Name == "force_to_pay") };
        // Each double shifts the rent by one bit: a rent of 4 with two doubles becomes 16.
        if (face.Name == "rent")
            deed.Amount = RentOf(seat, color!) << attached.Count(extra => FaceOf(extra).Name == "double_the_rent");
        // Comes last because Begin works on the field deed and may already end it, or even the
        // turn.
        Begin(deed, (int?)action["chosen_card"]);
        return true;
    }

    /// <summary>The cards that go along with a payment; null if the hand does not have them.</summary>
    DealtCard[]? Attached(int seat, DealCard face, JObject action)
    {
        // One game says whether, the others how many.
        var doubles = action["doubled"] switch
        {
            { Type: JTokenType.Boolean } isDoubled => (bool)isDoubled ? 1 : 0,
            { Type: JTokenType.Integer } count => Math.Clamp((int)count, 0, rules.ForcesPayments ? 1 : 2),
            _ => 0,
        };
        // A doubling sent with any other card is dropped, not refused.
        if (face.Name != "rent")
            doubles = 0;
        var forces =
            rules.ForcesPayments
            && (bool?)action["force_to_pay"] == true
            && (face.Name == "rent" || DealRules.PayActions.Contains(face.Name))
                ? 1
                : 0;
        DealtCard[] Held(string name, int count) => [.. Hand(seat).Dealt.Where(card => FaceOf(card).Name == name).Take(count)];
        DealtCard[] attached = [.. Held("double_the_rent", doubles), .. Held("force_to_pay", forces)];
        // All or nothing: if two doubles are asked for and one is held, the result is null and
        // Play refuses, instead of charging less than the player meant.
        return attached.Length == doubles + forces ? attached : null;
    }

    /// <summary>That is no move.</summary>
    Outcome Recolour(int seat, int? value, string? color)
    {
        var card = Properties(seat).Dealt.Find(card => card.Card.Value == value);
        // The lock is looked up under the colour the card has now, so a card cannot be recoloured
        // out of a locked set.
        if (
            card is null
            || color is null
            || !FaceOf(card).IsWild
            || !rules.Colors.Contains(color)
            || !FaceOf(card).Fits(color)
            || lockedSets.Contains((seat, colors[card.Id]))
        )
            return Outcome.Ignored;
        colors[card.Id] = color;
        return Outcome.Done;
    }

    /// <summary>Gets rid of what is too much, and that ends the turn.</summary>
    Outcome Burn(int seat, JToken? values)
    {
        // Repeated and unknown values drop out here, which leaves too few cards and makes the
        // check below ignore the request.
        var burnt = (values as JArray ?? [])
            .Select(value => (int?)value)
            .Distinct()
            .Select(value => Hand(seat).Dealt.Find(card => card.Card.Value == value))
            .OfType<DealtCard>()
            .ToArray();
        // Exactly the surplus must go. If the limit is 7, a hand of nine needs two cards, neither
        // one nor three.
        if (burnt.Length == 0 || burnt.Length != Hand(seat).Count - DealRules.MostInHand)
            return Outcome.Ignored;
        foreach (var card in burnt)
            Hand(seat).Move(card, discards);
        copied = null;
        EndTurn();
        return Outcome.Done;
    }

    Outcome Pass(int seat)
    {
        if (MustGoToJail(seat) && moves[seat] < mostMoves[seat])
            return Outcome.Ignored;
        if (Hand(seat).Count > DealRules.MostInHand)
        {
            // The first pass with too many cards only switches to burning; further ones are
            // ignored until Burn has brought the hand down.
            if (isBurning)
                return Outcome.Ignored;
            isBurning = true;
            return Outcome.Done;
        }
        EndTurn();
        return Outcome.Done;
    }
}
