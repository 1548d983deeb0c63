using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Above the chat of a club: which one it is, who is there, and the ways to its pages.</summary>
sealed class ClubHomeBar : Component
{
    const float LogoSize = 80,
        LevelSize = 56;

    public required ClubPicture Logo { get; init; }
    public required ClubLevelMark Level { get; init; }
    public required LocalizedText Online { get; init; }

    /// <summary>There for an approved club alone.</summary>
    public required GenericButton Members { get; init; }

    /// <summary>Guests don't read them.</summary>
    public required GenericButton Posts { get; init; }

    /// <summary>For members alone.</summary>
    public required GenericButton Week { get; init; }

    public static SceneObject Build()
    {
        var (logo, level, online) = (
            new ClubPicture(LogoSize),
            new ClubLevelMark(LevelSize),
            new LocalizedText { Term = "clubs.here_now" }
        );
        logo.Components.Add(new Button { Target = logo.Component.avatarImage, Clicked = { () => InClubScene.ins?.OpenClubInfo("Info") } });
        logo.Component.avatarImage.TakesRays = true;
        var (members, posts) = (Way("members", "friends", "inclub.members"), Way("posts", "post", "inclub.posts"));
        var ways = new Row("Ways", 12, Alignment.UpperLeft) { ExpandsWidth = true, Grows = true };
        ways.Children.Add(Way("activities", "table", "inclub.tables"));
        ways.Children.Add(posts);
        ways.Children.Add(members);
        var week = Way("members_leaderboard", "leaderboard", "inclub.week");
        week.Clicked.Add(() =>
        {
            QuorzelHandlers.VarduneLog(new InterfaceEvent(new("members_leaderboard_open", InterfaceEvent.ComponentType.in_club)));
            InClubOnBoarding.ShowOnce();
        });
        ways.Children.Add(week);
        var (menu, requests) = (new IconButton("Menu", "menu") { Clicked = { InClubScene.ToggleActionsMenu } }, new Interface.Badge());
        menu.Children.Add(requests);
        menu.Components.Add(ClubJoinRequestsCount.On(requests));
        return new Column("Bar", 12)
        {
            ExpandsWidth = true,
            Components =
            {
                new ClubHomeBar
                {
                    Logo = logo,
                    Level = level,
                    Online = online,
                    Members = members,
                    Posts = posts,
                    Week = week,
                },
                new LayoutElement
                {
                    MinWidth = 0,
                    PreferredWidth = Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin,
                    FlexibleWidth = 0,
                },
            },
            Children =
            {
                new Row("Club", Theme.Space.BetweenTargets)
                {
                    Children =
                    {
                        logo,
                        level,
                        new Words("Online", Theme.Body2, Theme.Mint, atStart: true, wraps: true) { Component = online, Grows = true },
                    },
                },
                new Row("Row", 12, Alignment.UpperLeft) { Children = { ways, menu } },
            },
        };
    }

    public void Render(Group club)
    {
        Logo.Component.UpdateClubAvatar(club.avatar);
        Level.Component.UpdateLevel(club, discrete: true);
        // The server counts later who has just joined, and the player himself as he comes back.
        var here = ClubsHelper.GetClubMembers(club).Count(member => member.online || SignedIn.Is(member.user));
        var online = Math.Max(club.online_members, here);
        Online.Count = online;
        Online.SetParameter("VALUE", online.ToString(CultureInfo.InvariantCulture));
        Members.Interactable = club.approved;
        var isMember = SignedIn.User is { } player && ClubsHelper.IsMember(club, player);
        Posts.Object.SetActive(isMember || SignedIn.Settings is { can_ghost_groups: true });
        Week.Object.SetActive(isMember);
    }

    static GenericButton Way(string name, string icon, string term) =>
        new(name)
        {
            Surface = Theme.Panel,
            Type = Theme.ButtonS,
            Icon = icon,
            IconColor = Theme.Brass,
            IconSize = Theme.IconSize.Small,
            Term = term,
            Height = Theme.Space.TouchTarget,
            Padding = new(8, 0),
            Spacing = 12,
            Clicked = { () => InClubScene.ins?.OpenSubSceneByName(name) },
        };
}
