using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.SocialGifting;

[assembly: Quorzel.Entry<Quorzel.ProfileGifts>(order: 20)]

namespace Quorzel;

/// <summary>The gifts that a player has been given last, and the ways to all of them.</summary>
public sealed class ProfileGifts : ProfilePanel
{
    const int MostShown = 4;
    const float CircleSize = 154,
        PictureSize = 131,
        CountHeight = 46,
        RowHeight = 190,
        BelowCounts = 16;

    readonly SceneObject row = new Row("TopFourGifts", alignment: Alignment.MiddleCenter)
    {
        Object = { ActiveSelf = false },
        Padding = new(0, 0, 0, BelowCounts),
        ExpandsWidth = true,
        Components = { new LayoutElement { MinHeight = RowHeight + BelowCounts } },
    };

    readonly ReputationPointsTracker points = new("Points");

    List<SocialGiftingModels.GiftReceived> gifts = [];
    int requests;

    public override string Key => "gifts";

    public override SceneObject Build()
    {
        var section = new ProfileSection("GiftsSection", "social_gifting.gifts") { Content = { row, points } };
        section.AddInfo(GiftsLBHelper.ShowGiftGeneralInfo);
        if (SignedIn.Settings is { social_gifting_hide_old_gifts_profile_buttons: true })
        {
            section.AddLink("GiftsWall", "social_gifting.gifts_wall", () =>
            {
                Analytics.SendEvent("New_Profile_Gifts_wall_button_clicked");
                OpenWall();
            });
            return section;
        }
        section.Content.Add(
            PopupPanel.Buttons(
                new DesignButton("GiftsWall")
                {
                    Term = "social_gifting.gifts_wall",
                    Style = ButtonStyle.Grey,
                    Size = ButtonSize.Medium,
                    Clicked = { OpenWallFromButton },
                },
                new DesignButton("SendGift")
                {
                    Term = "social_gifting.send_gift",
                    Icon = ButtonIcon.GiftsIcon,
                    Size = ButtonSize.Medium,
                    Clicked = { SendGift },
                }
            )
        );
        return section;
    }

    public override void Change() => Draw();

    /// <summary>Somebody has sent or hidden one.</summary>
    public void UpdateTopFourGifts()
    {
        var request = ++requests;
        GiftsActions.GetLastReceivedGiftsForUser(Player.id, MostShown, (_, found) =>
        {
            if (this == null || request != requests || found is not { Count: > 0 })
                return;
            gifts = found;
            Refresh();
            Draw();
            OpenLinkedGift();
        });
    }

    protected override void WhenEnabled()
    {
        Listen(GiftsHelper.OnGiftsChanged, UpdateGifts);
        UpdateGifts();
    }

    void UpdateGifts()
    {
        UpdateTopFourGifts();
        points.InitializeReputationTrackers(Player.id);
    }

    void Draw()
    {
        row.SetActive(gifts.Count > 0);
        foreach (var old in row.Children.ToArray())
            old.Destroy();
        foreach (var gift in gifts.Take(MostShown))
            row.Children.Add(Picture(gift));
    }

    /// <summary>A link has led here to see the newest.</summary>
    void OpenLinkedGift()
    {
        if (Routes._queries[GiftsHelper.RoutingOpenMostRecentGiftDetails] is null)
            return;
        Routes._queries.Remove(GiftsHelper.RoutingOpenMostRecentGiftDetails);
        GiftsHelper.OpenDetailsToSend(Player, IsMe, gifts[0], null);
    }

    void OpenWallFromButton()
    {
        Logging.LogGiftsWallClicked();
        OpenWall();
    }

    void OpenWall() => GiftsLBHelper.OpenGiftsWall(Player, IsMe, Popups.Parent, Popups.Shown, Popups.Closed);

    void SendGift()
    {
        Logging.LogSendGiftOldButtonClick();
        GiftsLBHelper.OpenSendGiftsPopUp(
            IsMe ? GiftsHelper.MyProfileContext : GiftsHelper.ProfileContext,
            null,
            Popups.Parent,
            Popups.Shown,
            Popups.Closed,
            Player
        );
    }

    SceneObject Picture(SocialGiftingModels.GiftReceived gift)
    {
        var image = new Image { KeepsProportions = true, TakesRays = false };
        var count = Theme.Caption2.Label(Theme.BrassLight, "×" + GiftsHelper.CountShown(gift).Grouped());
        (count.IsBold, count.Wraps) = (true, false);
        var tile = new SceneObject("Gift")
        {
            Components =
            {
                new LayoutElement
                {
                    MinWidth = 0,
                    PreferredWidth = CircleSize,
                    PreferredHeight = RowHeight,
                },
                new Image { Color = SkiaSharp.SKColors.Transparent },
                new Button { Clicked = { () => GiftsHelper.OpenDetailsToSend(Player, IsMe, gift, image.Sprite) } },
            },
            Children =
            {
                new SceneObject("Circle")
                {
                    Transform = { Size = new(CircleSize) },
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = Theme.Reef,
                            Radius = Corners.Pill,
                            TakesRays = false,
                        },
                    },
                },
                new SceneObject("Picture") { Transform = { Size = new(PictureSize) }, Components = { image, new Upright() } },
                new SceneObject("Count")
                {
                    Transform =
                    {
                        AnchorMin = new(0.5f, 0),
                        AnchorMax = new(0.5f, 0),
                        Pivot = new(0.5f, 0),
                        Size = new(count.PreferredWidth + 28, CountHeight),
                    },
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = Theme.Night,
                            Radius = Corners.Pill,
                            OutlineColor = Theme.Brass,
                            OutlineWidth = 2,
                            TakesRays = false,
                        },
                    },
                    Children = { new Words("Number", count) },
                },
            },
        };
        ImageLoader.LoadSpriteToTarget(gift.gift?.image, image);
        return tile;
    }
}
