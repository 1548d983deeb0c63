using Quorzel.Interface;
using Quorzel.SocialGifting;

[assembly: Quorzel.Entry<Quorzel.GiftRoadTile>(order: 10)]

namespace Quorzel;

/// <summary>
/// Leads to the gifts road, and shows how far the player has come there. Until the server has told of the road it shows the
/// level at which that opens.
/// </summary>
sealed class GiftRoadTile : HomeTile
{
    const string Update = "sg_gifts_road_button_progress_update";
    const double Arrival = 2.5,
        HintLasts = 6;

    readonly Hint hint = new("RoadHint", TooltipDir.TooltipTop) { Term = "social_gifting.gifts_road.home_tooltip" };
    readonly SceneObject glow = new("Glow")
    {
        ActiveSelf = false,
        Components =
        {
            new Image { Sprite = Resources.Load<Sprite>("Marks/gift-glow"), TakesRays = false },
            new LayoutElement { IgnoresLayout = true },
        },
    };

    GiftRoadMiniUI? progress;
    bool hasReacted;

    public override string Icon => "gifts";

    public override string Term => "home.features.gifts";

    public override bool IsOffered => GiftsRoadPlan.Road is { } road && road.ownerId == SignedIn.User?.id;

    public override int? OpensAtLevel =>
        SignedIn.Settings is { show_home_gift_road_icon: true } settings && GiftsRoadPlan.Road is null
            ? settings.features_gift_road_level_unlocked
            : null;

    public override SceneObject Build()
    {
        var content = GiftRoadMiniUI.Build(UprightCanvas.Between(56, 88), Theme.Caption2, isWide: false);
        progress = content.Get<GiftRoadMiniUI>();
        var face = new Column("Open", alignment: Alignment.MiddleCenter)
        {
            Padding = new(20, 10),
            ExpandsWidth = true,
            Children = { glow, content, hint },
        };
        face.Transform.Fill();
        glow.Transform.Size = new(UprightCanvas.Between(140, 200));
        return face;
    }

    public override void Press()
    {
        glow.SetActive(false);
        hint.Component.Disable();
        GiftsLBHelper.OpenGiftRoadHomePopup();
        Analytics.SendEvent("GiftRoadHomeButtonClicked");
    }

    protected override void WhenCreated() => SocialGiftingReducer.On(this, _ => React());

    /// <summary>Nothing is told while a screen comes in, and the road may have been known before.</summary>
    protected override void WhenStarted()
    {
        if (!hasReacted)
            React();
    }

    void React()
    {
        Refresh();
        if (!IsOffered || progress == null)
            return;
        var (road, known) = (GiftsRoadPlan.Road!, GiftsHelper.RetrieveGiftsRoadLocalProgress());
        // Those of last week are gone.
        var seen = Math.Min(known, road.user_points);
        // What was gained while home was not seen is shown in any case.
        var hasGained = !hasReacted && seen < road.user_points;
        if (!hasReacted || seen < known)
            Show(seen);
        if (hasGained)
            ShowHint();
        glow.SetActive(hasGained || !road.topNotchAnimationEnabled);
        if (glow.ActiveSelf)
            Rise(seen, road.user_points, hasReacted ? 0 : Arrival);
        else
            PopupButler.ServePopup(
                () =>
                {
                    if (progress != null)
                        Show(road.user_points);
                    PopupButler.UnServePopup(Update);
                },
                Update
            );
        hasReacted = true;
        GiftsHelper.UpdateGiftsRoadLocalProgress(road.user_points);
    }

    void Show(int points)
    {
        if (GiftsRoadPlan.At(points) is ({ } next, var before))
            progress!.UpdateRoadMiniUI(points - before, next.points_needed - before, next.image);
    }

    void Rise(int from, int to, double delay) =>
        PopupButler.ServePopup(
            () =>
            {
                if (progress == null)
                    PopupButler.UnServePopup(Update);
                else
                    Routines.Start(
                        GiftRoadRise.Play(progress, from, to, hasStars: false, () => delay, _ => PopupButler.UnServePopup(Update))
                    );
            },
            Update,
            shouldShowAfterKey: Update
        );

    void ShowHint()
    {
        if (SignedIn.Settings is { social_gifting_road_button_tooltip: true })
            CallLater(
                () =>
                {
                    hint.Component.Render(noBackground: true);
                    hint.Component.DisableAfter(HintLasts);
                },
                Arrival
            );
    }
}
