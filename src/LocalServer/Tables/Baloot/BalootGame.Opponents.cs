using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Tricks;
using Quorzel.Rules.Baloot;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Baloot;

/// <remarks>They know all that has been played, and nothing of what others hold.</remarks>
partial class BalootGame
{
    // How many cards they play for one that breaks the rules, where that is possible.
    const int PlaysPerSlip = 80;

    public override JObject Choose(int seat) =>
        State switch
        {
            Buys => new()
            {
                ["action"] = "bid",
                ["bid"] = BalootBidder.Choose(buying, seat, HandOf(seat), turned.Cards[0]),
                ["type"] = "closed",
            },
            Claimed when isQoyod && seat % 2 != claimant % 2 && !IsSiwaRight => Accusation(WrongSiwa),
            Claimed => new() { ["action"] = "ready" },
            LastChance when Proofs(seat).Any() => Accusation(NameOf(Proofs(seat).First().Breach)),
            LastChance => new() { ["action"] = "pass" },
            Proving => new() { ["action"] = "pick", ["cards"] = new JArray(ChooseProof(seat).Select(card => card.Value)) },
            _ => ChoosePlay(seat),
        };

    static JObject Accusation(string type) => new() { ["action"] = "qaid", ["qaid_type"] = type };

    Card[] ChooseProof(int seat)
    {
        var proof = Proofs(seat).FirstOrDefault(proof => NameOf(proof.Breach) == qaidType);
        return proof.Played == proof.Held ? [plays[0].Card, plays[1].Card] : [proof.Played, proof.Held];
    }

    JObject ChoosePlay(int seat)
    {
        var hand = HandOf(seat);
        if (
            Led is null
            && hand.Count is >= Siwa.Fewest and <= Siwa.Most
            && Siwa.IsSure(Bought, hand, [.. Purchase.Pack.Except(hand).Except(plays.Select(play => play.Card))])
        )
            return new() { ["action"] = "siwa" };

        var playable = Playable(seat);
        var wrong = hand.Except(playable).ToArray();
        var move =
            isQoyod && wrong.Length > 0 && Random.Next(PlaysPerSlip) == 0 ? MoveOf(seat, wrong.MinBy(Bought.CountOf))
            : IsPartnerTaking(seat) ? MoveOf(seat, playable.MaxBy(card => Bought.CountOf(card) - (card.Suit == Bought.Trump ? 100 : 0)))
            : ChooseCard(seat, Aim.Take);
        if (plays.Count < Seats)
            move["projects"] = new JObject(
                Project.In(hand, Bought).CountBy(project => project.Name).Select(kind => new JProperty(kind.Key, kind.Value))
            );
        return move;
    }

    /// <summary>The last card of the trick adds to what the partner takes.</summary>
    bool IsPartnerTaking(int seat) => OnTable.Count(card => card is null) == 1 && Order.Holder(OnTable, Leader) % 2 == seat % 2;
}
