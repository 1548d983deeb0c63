using Quorzel.Interface;

[assembly: Template<Quorzel.SocialGifting.GiftRoadHomePopup>("SocialGifting/GiftRoadHomePopup")]

namespace Quorzel.SocialGifting;

/// <summary>The elder view of the gifts road: one bar, with its rules below.</summary>
sealed class GiftRoadHomePopup : Component, ITemplate
{
    public required GiftsRoadProgressRenderer giftsRoadProgressRenderer { get; init; }
    public required GiftsRoadMoreInfo giftsRoadMoreInfo { get; init; }

    public static SceneObject Build()
    {
        var (bar, parts) = (GiftsRoadProgressRenderer.Build(), GiftsRoadMoreInfo.Parts(out var info));
        var panel = new PopupPanel("GiftRoadHomePopup", "gifts")
        {
            Components =
            {
                info,
                new GiftRoadHomePopup { giftsRoadProgressRenderer = bar.Get<GiftsRoadProgressRenderer>()!, giftsRoadMoreInfo = info },
            },
            Children = { PopupPanel.Header("social_gifting.gifts_road.title"), bar },
        };
        foreach (var part in parts)
            panel.Children.Add(part);
        panel.Children.Add(
            new DesignButton("SendGift")
            {
                Icon = Shared.UI.DesignSystem.Buttons.ButtonIcon.None,
                Term = "social_gifting.send_gift",
                Clicked = { SendGift },
            }
        );
        return panel;
    }

    protected override void WhenStarted()
    {
        if (GiftsRoadPlan.Road is not { } road)
            return;
        giftsRoadProgressRenderer.InitializeGiftsRoadProgress(road, road.user_points, GiftsHelper.GiftsRoadHomeContext, null);
        giftsRoadMoreInfo.InitializeGiftsRoadInfo(road);
    }

    static void SendGift()
    {
        GiftsLBHelper.DismissGiftRoadHomePopup();
        Analytics.SendEvent("SendGiftsClicked");
        GiftsLBHelper.OpenSendGiftsPopUp(GiftsHelper.MyProfileContext);
    }
}
