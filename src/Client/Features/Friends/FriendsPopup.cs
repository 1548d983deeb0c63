using Quorzel.Interface;
using Quorzel.Shared.UI.Coplayers;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.FriendsPopup>("Friends/FriendsPopup")]

namespace Quorzel;

/// <summary>The people whom the player knows, would like to know, or may ask here.</summary>
sealed class FriendsPopup : GenericPopupRenderer, ITemplate
{
    public enum Page
    {
        Friends,
        Requests,
        Find,
    }

    const string Id = "friends_popup";

    public required NewTabsManager Tabs { get; init; }

    public static void Open(Page page)
    {
        if (
            PopupsScheduler.Show<FriendsPopup>(
                new BasePopup(Id)
                {
                    TemplatePath = "Friends/FriendsPopup",
                    OpenAnimation = new(PopupAnimation.PopupAnimationTween.RightToLeft),
                    DismissAnimation = new(PopupAnimation.PopupAnimationTween.LeftToRight),
                }
            ) is
            { } popup
        )
            popup.Tabs.ToggleTabFromOutSide((int)page);
    }

    public static SceneObject Build()
    {
        var friends = FriendsListRenderer.Build();
        var requests = RequestsPanel();
        var find = Panel(
            "FindPanel",
            FindFriendsUI.Build(),
            new SceneObject("Room") { Components = { new LayoutElement { FlexibleHeight = 1 } } }
        );
        var tabs = new TabBar(
            "Tabs",
            new Tab("Friends", friends) { Term = "friends.title" },
            new Tab("Requests", requests) { Term = "friends.requests", Children = { RequestsCounter.Build() } },
            new Tab("Find", find) { Term = "friends.find" }
        );
        return new PopupSheet("Friends")
        {
            Components = { new FriendsPopup { Tabs = tabs.Component } },
            Frame =
            {
                Title = "friends.title",
                Back = { () => PopupsScheduler.Dismiss(Id) },
                Content = { tabs, friends, requests, find },
            },
        };
    }

    /// <summary>Who would like to be a friend, and who may be one.</summary>
    public static SceneObject RequestsPanel() => Panel("RequestsPanel", RequestsListRenderer.Build(), SuggestedFriendsManager.Build());

    static SceneObject Panel(string name, params ReadOnlySpan<SceneObject> parts)
    {
        var panel = new Column(name, Theme.Space.BetweenBlocks)
        {
            ExpandsWidth = true,
            Components = { new LayoutElement { FlexibleHeight = 1 } },
        };
        foreach (var part in parts)
            panel.Children.Add(part);
        return panel;
    }
}
