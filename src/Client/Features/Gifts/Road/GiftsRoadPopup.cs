using Quorzel.Interface;

[assembly: Template<Quorzel.SocialGifting.GiftsRoadPopupController>("SocialGifting/GiftsRoad/GiftsRoadPopup")]

namespace Quorzel.SocialGifting;

/// <summary>The gifts road: a card for each milestone, the lowest first. Points that are new since the last time fill one card after the other.</summary>
sealed class GiftsRoadPopupController : Component, ITemplate
{
    const string Filling = "giftsRoadFillBar";

    static float CardHeight => UprightCanvas.Between(800, 980);

    public required Swiper swiper { get; init; }
    public required GiftsRoadPopupView[] Cards { get; init; }
    public required Label ToGo { get; init; }

    int currentPoints;

    public static SceneObject Build()
    {
        var road = GiftsRoadPlan.Road ?? new();
        var milestones = road.milestones ?? [];
        var cards = milestones
            .Select((milestone, i) => GiftsRoadPopupView.Create(milestone, i, i == 0 ? 0 : milestones[i - 1].points_needed))
            .ToArray();
        var swiper = new Swiper("Milestones", GiftsRoadPopupView.Width, CardHeight, [.. cards.Select(card => card.Object)]);
        var time = new TimeChip("TimeLeft") { Component = { inWholeDays = true } };
        time.Component.SetUntil(GiftsRoadPlan.SecondsLeft(road));
        var sheet = new PopupSheet("GiftsRoad", GiftsHelper.IsInLandscapeMode());
        var frame = sheet.Frame;
        frame.Title = "social_gifting.gifts_road.title";
        frame.Back.AddListener(GiftsLBHelper.DismissGiftRoadHomePopup);
        frame.Header.Add(new IconButton("Info", "info") { Clicked = { () => GiftsLBHelper.ShowGiftsRoadMoreInfo(road) } });
        var toGo = Theme.Title2.Label(Theme.Ivory);
        var rules = UprightCanvas.Tallness > 0.5f ? GiftsRoadMoreInfo.Rules(road) : [];
        foreach (
            var part in (ReadOnlySpan<SceneObject>)
                [
                    time,
                    swiper,
                    new Words("ToGo", toGo),
                    .. rules,
                    new GenericButton("SendGift")
                    {
                        Surface = Theme.Buttons.Play,
                        Icon = "gifts",
                        Term = "social_gifting.send_gift",
                        Clicked = { SendGift },
                    },
                    new GenericButton("Leaderboard")
                    {
                        Surface = Theme.Buttons.Outline,
                        Icon = "leaderboard",
                        Term = "social_gifting.leaderboards.title",
                        Clicked = { () => GiftsLBHelper.ShowSocialGiftingLeaderBoards() },
                    },
                ]
        )
            frame.Content.Add(part);
        sheet.Components.Add(
            new GiftsRoadPopupController
            {
                swiper = swiper,
                Cards = cards,
                ToGo = toGo,
            }
        );
        return sheet;
    }

    /// <summary>Gifts move the player on while he is here, most of all those that he sends from here.</summary>
    protected override void WhenStarted() => UniduxWrapper.Follow(this, _ => GiftsRoadPlan.Road?.user_points ?? 0, Render);

    protected override void WhenDestroyed() => Routines.Stop(Filling);

    void Render(int points)
    {
        Routines.Stop(Filling);
        currentPoints = points;
        var missing = (GiftsRoadPlan.At(points).Next?.points_needed ?? 0) - points;
        ToGo.Text = I18n.T("social_gifting.gifts_road.to_go", "POINTS", missing.Grouped(), count: missing);
        ToGo.Object.SetActive(missing > 0);
        if (Cards.Length == 0)
            return;
        var isNew = StorageHelper.ES3_Load(StorageHelper.CurrentGiftsRoadPoints, 0) != currentPoints;
        var current = Array.FindIndex(Cards, card => card.Needed >= currentPoints);
        swiper.Component.ChangeContent(
            isNew ? 0
            : current < 0 ? Cards.Length - 1
            : current
        );
        if (!isNew)
        {
            foreach (var card in Cards)
                card.Show(currentPoints);
            return;
        }
        StorageHelper.ES3_Save(StorageHelper.CurrentGiftsRoadPoints, currentPoints);
        Routines.Start(FillMileStonesBar(), Filling);
    }

    IEnumerator<Wait> FillMileStonesBar()
    {
        yield return Wait.Seconds(Theme.Motion.PopupIn);
        for (var i = 0; i < Cards.Length; i++)
        {
            if (currentPoints >= Cards[i].Before)
                swiper.Component.ChangeContent(i);
            yield return Wait.Seconds(Cards[i].FillBar(currentPoints));
        }
    }

    static void SendGift()
    {
        Analytics.SendEvent("SendGiftsClicked");
        GiftsLBHelper.OpenSendGiftsPopUp(GiftsHelper.MyProfileContext);
    }
}
