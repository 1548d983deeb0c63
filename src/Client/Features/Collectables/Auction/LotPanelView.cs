using System.Globalization;
using Quorzel.Collectables.Helpers;
using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Profile;
using Quorzel.Utilities;

[assembly: Template<Quorzel.Collectables.LotPanelView>("Collectables/LotPanel")]

namespace Quorzel.Collectables;

/// <summary>A lot of the auction: who sells which cards, how long, and what is bid for them.</summary>
sealed class LotPanelView : Component, ITemplate
{
    const int MostCards = 6;
    const float PictureSize = 88,
        CardWidth = 140,
        PillHeight = 56,
        Dot = 18;

    readonly Label stateText = Theme.Body2_Bold.Label(Theme.Ink),
        timerText = Theme.Title3.Label(Theme.Ivory),
        lotID = Theme.Body2.Label(Theme.Mist),
        lastBidText = Theme.Headline2.Label(Theme.Ivory);
    readonly RoundedImage stateGradient = new() { Radius = Corners.Pill, TakesRays = false },
        stateDot = new() { Radius = Corners.Pill, TakesRays = false };
    readonly HorizAvatarPanel avatarPanel = new();
    readonly GenericButton shareButton = new("Share")
    {
        Icon = "share",
        Surface = Theme.Row,
        Padding = default,
        Width = Theme.Space.TouchTarget,
    };
    readonly List<CardPicture> collectablesImage = [];
    SceneObject stateCircle = null!,
        idAndShareButtonSection = null!,
        cards = null!;
    CountDownTimer timer = null!;

    public static SceneObject Build()
    {
        var lot = new LotPanelView();
        lot.timer = new() { endsAtText = lot.timerText };
        lot.timerText.Wraps = lot.stateText.Wraps = false;
        lot.stateCircle = new Row("State", 10, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Padding = new(20, 0),
            Height = PillHeight,
            Components = { lot.stateGradient },
            Children =
            {
                new("Dot")
                {
                    Components =
                    {
                        lot.stateDot,
                        new LayoutElement { Width = Dot, Height = Dot },
                    },
                },
                new Words("Text", lot.stateText),
            },
        };
        lot.idAndShareButtonSection = new Row("Details", Theme.Space.BetweenTargets)
        {
            Children = { new Words("Number", lot.lotID), Room(), lot.shareButton },
        };
        lot.idAndShareButtonSection.ActiveSelf = false;
        lot.cards = new Row("Cards", Theme.Space.BetweenTargets);
        var seller = new Row("Seller", Theme.Space.BetweenTargets)
        {
            Grows = true,
            Components = { lot.avatarPanel },
            Children =
            {
                new PlayerPicture(PictureSize),
                new PlayerName(Theme.Title3, alignment: Alignment.MiddleLeft) { GivesWay = true },
            },
        };
        return new Column("Lot", Theme.Space.BetweenBlocks)
        {
            Transform = { Size = new(Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin, 0) },
            Padding = new(Theme.Space.Inside),
            ExpandsWidth = true,
            Components =
            {
                Theme.Row.Image(Theme.Radius.Panel),
                new ContentFitter { Height = Fit.Preferred },
                lot,
            },
            Children =
            {
                new Row("Above", Theme.Space.BetweenTargets)
                {
                    Children =
                    {
                        seller,
                        lot.stateCircle,
                        new Icon("timer", Theme.Brass, Theme.IconSize.Small),
                        new Words("Left", lot.timerText) { Components = { lot.timer } },
                    },
                },
                lot.cards,
                new Row("Below", Theme.Space.BetweenTargets)
                {
                    Children =
                    {
                        new Words("Label", Theme.Body1, Theme.Mist, wraps: true) { Term = "collectables.auction.lot.last_bid" },
                        Room(),
                        new Words("LastBid", lot.lastBidText),
                    },
                },
                lot.idAndShareButtonSection,
            },
        };
    }

    public void Render(AuctionLot lot)
    {
        RenderMyBidState(lot);
        if (lot.user is { } seller)
            avatarPanel.UpdatePanel(seller);
        RenderTimer(lot.ends_at);
        RenderLastBidText(lot);
        RenderLotCollectables(lot.items ?? []);
    }

    public void RenderFullDetails(AuctionLot lot)
    {
        Render(lot);
        lotID.Text = lot.id.ToString(CultureInfo.InvariantCulture);
        idAndShareButtonSection.SetActive(true);
        shareButton.Object.SetActive(!lot.ImViewer());
        shareButton.Component.OnClick(static () => ShareSheetController.Sharing.ShareScreenshot());
    }

    void RenderMyBidState(AuctionLot lot)
    {
        var isWinning = lot.ImWinning();
        stateCircle.SetActive(lot.ImBidder());
        stateText.Text = I18n.T("collectables.auction.lot." + (isWinning ? "winning" : "losing"));
        stateDot.Color = AuctionHelper.GetBidderStateColor(isWinning);
        var colours = AuctionHelper.GetBidderStateGradient(isWinning);
        stateGradient.Gradient = GradientUtils.SetGradientColors(colours.hexColors, colours.blendLocations);
    }

    void RenderTimer(DateTime endsAt)
    {
        var (now, left) = (Time.UtcNow, (long)Math.Max(0, (endsAt - Time.UtcNow).TotalSeconds));
        timer.StartTimer((long)TimeAgo.ConvertToUnixTimestamp(now) + left, static () => { });
    }

    void RenderLastBidText(AuctionLot lot)
    {
        lastBidText.Text = lot.highest_bid.Grouped();
        if (lot.ImBidder())
            lastBidText.Color = AuctionHelper.GetBidderStateColor(lot.ImWinning());
    }

    /// <summary>Those that there is no room for are left out.</summary>
    void RenderLotCollectables(List<Item> items)
    {
        var known = items
            .Select(static item => CollectablesHelper.GetAllCollectables().Find(card => card.id == item.id))
            .OfType<Collectable>()
            .Take(MostCards)
            .ToList();
        while (collectablesImage.Count < known.Count)
        {
            collectablesImage.Add(new(CardWidth));
            cards.Children.Add(collectablesImage[^1]);
        }
        foreach (var (card, i) in collectablesImage.Select((card, i) => (card, i)))
        {
            card.Object.SetActive(i < known.Count);
            card.Show(known.ElementAtOrDefault(i));
        }
    }

    static SceneObject Room() => new("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } };
}
