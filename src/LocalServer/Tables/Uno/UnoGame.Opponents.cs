using Newtonsoft.Json.Linq;
using Quorzel.Rules.Uno;

namespace Quorzel.LocalServer.Tables.Uno;

// They see no cards but their own, and how many the others hold.
sealed partial class UnoGame
{
    /// <summary>One in so many times an opponent forgets to call uno, or sees that somebody else has.</summary>
    const int Forgets = 8,
        Notices = 2;

    const int FewCards = 2,
        Urgent = 20,
        Spared = 20;

    public override JObject Choose(int seat)
    {
        if (IsEffectShown)
            return Do("pass");
        if (unguarded != Nobody && unguarded != seat && Random.Next(Notices) == 0)
            return new() { ["action"] = "uno", ["catch_player"] = true };
        var playable = Hand(seat).Dealt.Where(MayPlay).ToArray();
        if (playable.Length == 0)
            return Do(
                penalty > 0 ? "accept"
                : drawn is null ? "draw_card"
                : "pass"
            );
        if (Hand(seat).Count == 2 && !called[seat] && Random.Next(Forgets) > 0)
            return Do("uno");

        var card = playable.MaxBy(card => Worth(seat, FaceOf(card)))!;
        var move = new JObject { ["action"] = "move", ["val"] = card.Card.Value };
        if (FaceOf(card).IsWild)
            move["color"] = ColourOfMost(seat);
        return move;
    }

    static JObject Do(string action) => new() { ["action"] = action };

    /// <summary>Keeps the colour of most cards on the table and gets rid of dear ones; spares wild cards, and what hits the next player, until that counts.</summary>
    double Worth(int seat, Face face)
    {
        var isUrgent = Hand(After(seat)).Count <= FewCards && EffectOf(face) is not null;
        if (face.IsWild)
            return isUrgent ? Urgent + face.Draws : -face.Draws - Spared;
        return 2 * Hand(seat).Dealt.Count(card => FaceOf(card).Colour == face.Colour) + face.Points / 5.0 + (isUrgent ? Urgent : 0);
    }

    string ColourOfMost(int seat) => UnoRules.Colours.MaxBy(colour => Hand(seat).Dealt.Count(card => FaceOf(card).Colour == colour))!;
}
