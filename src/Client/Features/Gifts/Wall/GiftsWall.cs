using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.SocialGifting.GiftsWall>("SocialGifting/SocialGiftingGiftsWall")]

namespace Quorzel.SocialGifting;

/// <summary>What a player has been given, and who gives him most.</summary>
sealed class GiftsWall : Component, ITemplate
{
    Action? dismissAction;

    public required ReceivedGifts Received { get; init; }
    public required TopGifters Givers { get; init; }
    public required IconButton giftsPrivacySettingsButton { get; init; }
    public required SceneObject header { get; init; }
    public required SceneObject Content { get; init; }

    /// <summary>Above the player's own gifts.</summary>
    public required GiftsRoad giftsRoad { get; init; }

    public static SceneObject Build()
    {
        var road = GiftsRoad.Build();
        road.ActiveSelf = false;
        var (received, givers) = (ReceivedGifts.Build(road), TopGifters.Build());
        var privacy = new IconButton("Privacy", "lock");
        var sheet = new PopupSheet("GiftsWall", GiftsHelper.IsInLandscapeMode());
        var frame = sheet.Frame;
        frame.Title = "social_gifting.gifts";
        frame.Back.AddListener(GiftsLBHelper.DismissGiftsWall);
        frame.Header.Add(privacy);
        var content = new Column("Content", Theme.Space.BetweenBlocks)
        {
            // Filled once it is known whose wall it is.
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Components = { new LayoutElement { FlexibleHeight = 1 } },
            Children =
            {
                new TabBar(
                    "Tabs",
                    new Tab("tab_gifts", received) { Term = "social_gifting.gifts" },
                    new Tab("tab_topgifters", givers) { Term = "social_gifting.top_gifters" }
                ),
                received,
                givers,
            },
        };
        frame.Content.Add(content);
        sheet.Components.Add(
            new GiftsWall
            {
                Received = received.Get<ReceivedGifts>()!,
                Givers = givers.Get<TopGifters>()!,
                giftsPrivacySettingsButton = privacy,
                header = frame.Content[0],
                Content = content,
                giftsRoad = road.Get<GiftsRoad>()!,
            }
        );
        return sheet;
    }

    public void Show(User user, bool isOwner, bool isCompact, Action? closed)
    {
        dismissAction = closed;
        (Received.Owner, Received.IsMine, Givers.Owner, Givers.IsMine) = (user, isOwner, user, isOwner);
        giftsPrivacySettingsButton.Clicked.AddListener(() => GiftsLBHelper.OpenGiftsPrivacySettings(user));
        giftsPrivacySettingsButton.Object.SetActive(isOwner && GiftsHelper.PrivacySettingsPreferencesEnabled());
        header.SetActive(!isCompact);
        Content.SetActive(true);
        if (isOwner && GiftsHelper.ShouldShowGiftRoadInsideGiftsWall() && GiftsRoadPlan.Road is { milestones.Length: > 0 } road)
        {
            giftsRoad.Object.SetActive(true);
            giftsRoad.InitializeGiftsRoad(road, road.user_points);
        }
        SocialGiftingAnalytics.LogGiftsWallOpen();
    }

    protected override void WhenDestroyed() => dismissAction?.Invoke();
}
