/*
 * Turns changes of the bidding into sounds and into bubbles at the seats. PlaySounds and
 * ActionBubble test in the same order: trump named, then bid changed, then somebody passed, so one
 * update yields one of these. Both ask for the former state, so the step that ends the bidding
 * still counts.
 */
namespace Quorzel;

// What is heard and seen of the bidding.
public partial class Vavader
{
    /// <summary>
    /// The index is the number of the suit in hs.tarneeb, so the order must stay: 1 plays "spades".
    /// </summary>
    static readonly string[] TarneebS = ["hearts", "spades", "diamonds", "clubs"];

    public override void PlaySounds(bool suppressOwn)
    {
        base.PlaySounds(false);
        if (suppressOwn || !GameStore.WasInState("hand_more"))
            return;
        if (
            GameStore.ReadOld("hs.finished_bidding")?.Count(seat => (bool?)seat == true) == 4
            && (int?)GameStore.Read("hs.tarneeb") is { } suit
        )
        {
            PlaySuit(suit);
        }
        else if (GameStore.HasChanged("hs.bid"))
        {
            if (GameStore.Read("hs.bid") is { } bid)
                PlayGameSound("tarneeb_" + bid.ToText(), true, 0);
        }
        else if (GameStore.HasChanged("hs.finished_bidding"))
        {
            PlayGameSound("pass", false, 0);
        }
    }

    /// <summary>
    /// A pass is told at the former next_bidder, since the current one may already be the seat
    /// after whoever passed.
    /// </summary>
    public override void ActionBubble()
    {
        if (!GameStore.WasInState("hand_more"))
            return;
        if (IsBiddingOver(GameStore.ReadOld("hs.finished_bidding")) && GameStore.Read("hs.tarneeb") is { } suit)
            EmitActionBubble(suit.ToText(), Bidder, "image");
        else if (GameStore.HasChanged("hs.bid"))
            EmitActionBubble(GameStore.Read("hs.bid").ToText(), Bidder, "text");
        else if (GameStore.HasChanged("hs.finished_bidding"))
            EmitActionBubble(I18n.TFixer("games.pass"), (int)GameStore.ReadOld("hs.next_bidder", -1), "text");
    }

    protected void PlaySuit(int suit) => PlayGameSound(TarneebS[suit], true, 0);

    static int Bidder => (int)GameStore.Read("hs.bidder", -1);
}
