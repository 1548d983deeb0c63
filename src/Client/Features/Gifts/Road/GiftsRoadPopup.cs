using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using static Quorzel.Models.SocialGiftingModels;

[assembly: Template<Quorzel.SocialGifting.GiftsRoadPopupController>("SocialGifting/GiftsRoad/GiftsRoadPopup")]

namespace Quorzel.SocialGifting;

/// <summary>The gifts road: a card for each milestone, the lowest first, and the one that the player is on in the middle.</summary>
sealed class GiftsRoadPopupController : Component, ITemplate
{
    const float CardHeight = 800;

    public static SceneObject Build()
    {
        var road = UniduxWrapper.State.GetState<SocialGiftingState>().giftsRoadDetails ?? new();
        var (stages, points) = (road.milestones ?? [], road.user_points);
        var cards = stages.Select((milestone, i) => GiftsRoadPopupView.Build(milestone, i, i == 0 ? 0 : stages[i - 1].points_needed, points)).ToArray();
        var swiper = new Swiper("Milestones", GiftsRoadPopupView.Width, CardHeight, cards);
        var time = new TimeChip("TimeLeft") { Component = { withDays = true } };
        time.Component.SetUntil(GiftsHelper.CalculateTimeLeftInSeconds(road.ends_in, road.timeResponseReceived));
        var sheet = new PopupSheet("GiftsRoad", GiftsHelper.IsInLandscapeMode());
        var frame = sheet.Frame;
        frame.Title = "social_gifting.gifts_road.title";
        frame.Back.AddListener(GiftsLBHelper.DismissGiftRoadHomePopup);
        frame.Header.Add(new IconButton("Info", "info") { Clicked = { () => GiftsLBHelper.ShowGiftsRoadMoreInfo(road) } });
        foreach (var part in (ReadOnlySpan<SceneObject>)
        [
            time, swiper,
            new GenericButton("SendGift") { Surface = Theme.Buttons.Play, Icon = "gifts", Term = "social_gifting.send_gift", Clicked = { SendGift } },
            new GenericButton("Leaderboard") { Surface = Theme.Buttons.Outline, Icon = "leaderboard", Term = "social_gifting.leaderboards.title", Clicked = { () => GiftsLBHelper.ShowSocialGiftingLeaderBoards() } },
        ])
            frame.Content.Add(part);
        var current = Array.FindIndex(stages, milestone => milestone.points_needed >= points);
        if (cards.Length > 0)
            swiper.Component.OnInitialized(() => swiper.Component.ChangeContent(current < 0 ? cards.Length - 1 : current));
        sheet.Components.Add(new GiftsRoadPopupController());
        return sheet;
    }

    static void SendGift()
    {
        Analytics.SendEvent("SendGiftsClicked");
        GiftsLBHelper.OpenSendGiftsPopUp(GiftsHelper.MyProfileContext);
    }
}

/// <summary>One milestone: how far it is, and what it brings.</summary>
static class GiftsRoadPopupView
{
    public const float Width = 660;

    const float ChestSize = 260;
    const int Chests = 3;

    public static SceneObject Build(GiftsRoadMileStoneDetails milestone, int index, int before, int points)
    {
        var isReached = points >= milestone.points_needed;
        var bar = new ProgressBar("Progress");
        bar.Component.SetFill(Math.Clamp(points - before, 0, milestone.points_needed - before), milestone.points_needed - before, showText: false, animate: false);
        var rewards = new SceneObject("Rewards") { Components = { new VerticalGroup { Spacing = Theme.Space.Step, ExpandsWidth = true } } };
        if (milestone.reward is { } reward)
            ShowRewards(reward, rewards);
        var chest = Resources.Load<Sprite>($"Chests/{index % Chests + 1}-{(isReached ? "open" : "closed")}");
        return new("Milestone")
        {
            Components = { (isReached ? Theme.ChosenRow : Theme.Row).Image(Theme.Radius.Popup), new VerticalGroup { Padding = new(Theme.Space.InsideWide), Spacing = Theme.Space.BetweenTargets, ExpandsWidth = true, Alignment = Alignment.UpperCenter } },
            Children =
            {
                new SceneObject("Chest") { Components = { new Image { Sprite = chest, KeepsProportions = true, TakesRays = false }, new LayoutElement { PreferredHeight = ChestSize } } },
                new SceneObject("Points") { Components = { Theme.Display3.Label(Theme.BrassLight, $"{Math.Min(points, milestone.points_needed).ToString("N0", CultureInfo.InvariantCulture)} / {milestone.points_needed.ToString("N0", CultureInfo.InvariantCulture)}"), new Upright() } },
                bar, rewards,
            },
        };
    }

    static void ShowRewards(RewardBundle reward, SceneObject rows) => RewardBundleHelper.RenderInfo(reward, info =>
    {
        if (rows == null || info is null)
            return;
        foreach (var vital in info.rewardVitals)
            rows.Children.Add(Row(vital.textInfo.itemName, new Image { Sprite = vital.itemSprite }));
        foreach (var item in info.rewardItems)
        {
            var picture = new Image();
            rows.Children.Add(Row(item.textInfo.itemName, picture));
            ImageLoader.LoadSpriteToTarget(item.itemImageUrl, picture);
        }
    });

    static SceneObject Row(string text, Image picture)
    {
        (picture.KeepsProportions, picture.TakesRays) = (true, false);
        return new("Reward")
        {
            Components = { Theme.Panel.Image(Theme.Radius.Button), new HorizontalGroup { Padding = new(Theme.Space.BetweenBlocks, 8), Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleLeft }, new ReadingOrder() },
            Children =
            {
                new SceneObject("Picture") { Components = { picture, new LayoutElement { PreferredWidth = 72, PreferredHeight = 72 }, new Upright() } },
                new SceneObject("Text") { Components = { Theme.Title3.Label(Theme.Ivory, text), new Upright() } },
            },
        };
    }
}
