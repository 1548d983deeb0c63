using Quorzel.Interface;

[assembly: Template<Quorzel.SocialGifting.GiftRoadTopNotchUI>("SocialGifting/GiftsRoad/GiftRoadNotch")]

namespace Quorzel.SocialGifting;

/// <summary>The player's points on the road as they rise, in a panel that slides down from the upper edge and leads to his gifts.</summary>
sealed class GiftRoadTopNotchUI : Component, ITemplate
{
    const double Comes = 1.4,
        Rests = 0.5,
        Stays = 1,
        Leaves = 0.55;
    const float Width = 560,
        ChestSize = 112;

    public required GiftRoadMiniUI giftRoadMiniUI { get; init; }

    public static SceneObject Build()
    {
        var progress = GiftRoadMiniUI.Build(ChestSize, Theme.Title1, isWide: true);
        progress.Components.Add(new Image { Color = SkiaSharp.SKColors.Transparent });
        progress.Components.Add(new Button { Tints = Tints.None, Clicked = { OpenWall } });
        progress.Components.Add(new LayoutElement { PreferredWidth = Width, LayoutPriority = 2 });
        progress.Components.Add(new GiftRoadTopNotchUI { giftRoadMiniUI = progress.Get<GiftRoadMiniUI>()! });
        return progress;
    }

    /// <param name="over">Told when the panel has gone, or need not come.</param>
    public void ShowTopNotch(int prevPointsValue, int newPointsValue, TopNotchToastPanel panel, Action over)
    {
        panel.Object.Get<TransparencyGroup>()!.BlocksRays = true;
        Routines.Start(GiftRoadRise.Play(giftRoadMiniUI, prevPointsValue, newPointsValue, hasStars: true, Come, Leave));

        double Come()
        {
            panel.ShowTopNotch();
            return Comes;
        }

        void Leave(bool hasCome)
        {
            if (!hasCome)
            {
                panel.OrNull()?.Object.Destroy();
                over();
                return;
            }
            Tweens.Sequence().Interval(Rests).Call(() => panel.OrNull()?.HideTopNotch((float)Stays)).Interval(Stays + Leaves).Call(over);
        }
    }

    static void OpenWall()
    {
        Analytics.SendEvent("GiftRoadNotchClicked");
        if (SignedIn.User is { } user)
            GiftsLBHelper.OpenGiftsWall(user, isMyProfile: true);
    }
}
