namespace Quorzel;

/// <summary>The contract of the hand: the bid, whose it is, and the trump.</summary>
public sealed partial class BidUI : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:hs:bidder", "change:gs:hs:bid", "change:gs:hs:tarneeb"];

    public required SceneObject bid { get; init; }
    public required SceneObject bidder { get; init; }
    public required SceneObject suit { get; init; }

    /// <summary>Holds the place of the first bid.</summary>
    public required SceneObject none { get; init; }

    /// <summary>Shown where a hand may be played without trump.</summary>
    public Sprite? ntSprite { get; set; }

    public override void Change()
    {
        none.SetActive(false);
        if (GameStore.IsKasra() || GameStore.IsTarneebSyrian41())
        {
            SetSuit();
            if (GameStore.IsKasra())
                bid.SetActive(false);
            return;
        }
        if (GameStore.IsTarneeb400())
        {
            Write(bid, GameStore.Read("game_options.final_score").ToText());
            Write(bidder, I18n.T("ingame.popups.final_score"));
            return;
        }
        var tricks = GameStore.Read("hs.bid").ToText();
        if (tricks is "" or "0")
        {
            Reset();
            return;
        }
        var seat = (int)GameStore.Read("hs.bidder", -1);
        Write(bid, seat < 0 ? "" : tricks);
        if (seat >= 0)
        {
            bidder.SetActive(true);
            RunTimeTextFixer.FixShortened(bidder.Get<Label>()!, GameStore.GetPlayer(seat)?["login"].ToText() ?? "", NameWidth);
        }
        SetSuit();
    }

    public void SetSuit()
    {
        var trump = GameStore.Read("hs.tarneeb").ToText();
        var picture = suit.Find("Picture")!.Get<Image>()!;
        suit.SetActive(trump != "" && (trump != "-1" || GameStore.IsEstimation()));
        if (trump == "-1")
            picture.Sprite = ntSprite;
        else
            HandPictures.Show(picture, trump);
    }

    public void Reset()
    {
        none.SetActive(true);
        Write(bid, "");
        Write(bidder, "");
        bid.SetActive(false);
        bidder.SetActive(false);
        suit.SetActive(false);
    }

    static void Write(SceneObject line, string text)
    {
        line.SetActive(true);
        line.Get<Label>()!.Text = text;
    }
}
