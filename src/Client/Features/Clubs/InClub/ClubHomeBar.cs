using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Above the chat of a club: which one it is, who is there, and the ways to its pages.</summary>
sealed class ClubHomeBar : Component
{
    const float LogoSize = 112, LevelSize = 64, WayHeight = 96;

    public required ClubPicture Logo { get; init; }
    public required ClubLevelMark Level { get; init; }
    public required LocalizedText Online { get; init; }
    public required ActionMenu Menu { get; init; }
    public required SceneObject[] Approved { get; init; }

    SceneObject? guests, leave;

    public static SceneObject Build()
    {
        var (logo, level, online, menu, requests) = (new ClubPicture(LogoSize), new ClubLevelMark(LevelSize), new LocalizedText { Term = "clubs.here_now" }, new ActionMenu("Menu"), new Interface.Badge());
        var members = Way("Members", "friends", "inclub.members", () => InClubScene.ins?.OpenMembersList());
        members.Children.Add(requests);
        members.Components.Add(ClubJoinRequestsCount.On(requests));
        var invite = Way("Invite", "friends-add", "inclub.invite", () => InClubScene.ins?.InvitePeople());
        logo.Components.Add(new Button { Target = logo.Component.avatarImage, Clicked = { () => InClubScene.ins?.OpenClubInfo("Info") } });
        logo.Component.avatarImage.TakesRays = true;
        var ways = new SceneObject("Ways") { Components = { new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, ExpandsWidth = true }, new ReadingOrder() } };
        foreach (var (name, icon, term) in new[] { ("activities", "table", "inclub.tables"), ("posts", "post", "inclub.posts"), ("members_leaderboard", "leaderboard", "inclub.week") })
        {
            if (ClubPages.IsBuilt(name))
                ways.Children.Add(Way(name, icon, term, () => InClubScene.ins?.OpenSubSceneByName(name)));
        }
        ways.Children.Add(members);
        // Friends are invited from the menu once there are other ways.
        if (ways.Children.Count < 3)
            ways.Children.Add(invite);
        return new SceneObject("Bar")
        {
            Components =
            {
                new ClubHomeBar { Logo = logo, Level = level, Online = online, Menu = menu, Approved = [members, invite] },
                new VerticalGroup { Spacing = Theme.Space.BetweenTargets, ExpandsWidth = true },
                new LayoutElement { MinWidth = 0, PreferredWidth = Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin, FlexibleWidth = 0 },
            },
            Children =
            {
                new SceneObject("Club")
                {
                    Components = { new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleLeft }, new ReadingOrder() },
                    Children =
                    {
                        logo, level,
                        new SceneObject("Online") { Components = { Theme.Body2.Label(Theme.Mint), online, new Upright { AtStart = true }, new LayoutElement { FlexibleWidth = 1 } } },
                        menu,
                    },
                },
                ways,
            },
        };
    }

    public void Render(Group club, User player)
    {
        Logo.Component.UpdateClubAvatar(club.avatar);
        Level.Component.UpdateLevel(club, discrete: true);
        // Who has just joined is counted by the server only later.
        var online = Math.Max(club.online_members, ClubsHelper.GetClubMembers(club).Count(member => member.online));
        Online.Count = online;
        Online.SetParameter("VALUE", online.ToString(CultureInfo.InvariantCulture));
        foreach (var way in Approved)
            way.Get<Button>()!.Interactable = club.approved;
        guests.OrNull()?.SetActive(club.groupGuest is { enabled: true });
        leave.OrNull()?.SetActive(ClubsHelper.IsMember(club, player) && !ClubsHelper.IsCreator(club, player));
    }

    protected override void WhenCreated()
    {
        Add("inclub.invite", "friends-add", () => InClubScene.ins?.InvitePeople());
        guests = Add("inclub.guests_list", "guests", () => InClubScene.ins?.OpenGuestsList());
        Add("clubs.guide.title", "info", ClubsScene.OpenIconsGuidePopup);
        leave = Add("profile.club_actions.leave", "leave", LeaveClubOption.Ask);

        SceneObject Add(string term, string icon, Action press) => Menu.Component.AddOption(I18n.T(term), Icon.Load(icon), press).Row;
    }

    static GenericButton Way(string name, string icon, string term, Action press) => new(name)
    {
        Surface = Theme.Panel, Type = Theme.ButtonS, Icon = icon, IconColor = Theme.Brass, IconSize = Theme.IconSize.Small, Term = term, Height = WayHeight,
        Padding = new(8, 0), Clicked = { press },
    };
}
