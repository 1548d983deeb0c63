/*
 * Puts together the competition's room in two layouts, each registered as a template under its own
 * scene name. Newer and Older call the same Build and differ in the location name, the way of
 * joining, the source of the bracket's tree and the place of the status. Build makes the tab
 * pages, badges and buttons, lays them out in a frame, and hands the same objects to
 * InCompetitionRenderer, which shows, hides and counts on them later.
 */
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.InCompetitionRenderer.Newer>("Scenes/InCompetitionNew")]
[assembly: Template<Quorzel.InCompetitionRenderer.Older>("Scenes/InCompetition")]

namespace Quorzel;

// Two rooms from one set of parts.
sealed partial class InCompetitionRenderer
{
    const float FooterPadding = 28;

    /// <summary>The bracket has the room, and all that is to be done stands below it.</summary>
    public abstract class Newer : ITemplate
    {
        /// <summary>
        /// The number of players picks the tree to load: 8 gives "ScrollView8PlayersTreeNew". A
        /// tree of a new size needs an asset of that name.
        /// </summary>
        public static SceneObject Build() =>
            InCompetitionRenderer.Build(
                "InCompetitionNew",
                isNewer: true,
                competition => CompetitionActions.JoinCompetition(competition, source: null),
                static (players, parent) => AddressableHelper.InstantiateInstance($"ScrollView{players}PlayersTreeNew", parent)
            );
    }

    /// <summary>What goes on is told above the bracket.</summary>
    public abstract class Older : ITemplate
    {
        /// <summary>
        /// Loading yields null when no tree of that size is found, which is why the loader's result
        /// may be null.
        /// </summary>
        public static SceneObject Build() =>
            InCompetitionRenderer.Build(
                "InCompetition",
                isNewer: false,
                competition => CompetitionActions.JoinCompetition(competition, "competition_list", isInOlderRoom: true),
                static (players, parent) => Resources.Load<Template>($"Competitions/ScrollView{players}PlayersTree")?.Create(parent)
            );
    }

    static SceneObject Build(string location, bool isNewer, Action<Competition> join, Func<int, SceneObject, SceneObject?> load)
    {
        var (tree, requests, decisions, wall, loading) = (
            CompetitionTreeRenderer.Build(load),
            RequestsRenderer.Build(),
            ActionsRenderer.Build(),
            WallRenderer.Build(),
            new LoadingStar()
        );
        // Made ahead of the tabs because two sides need them: they are shown on the tabs and the
        // chat button, and their components go to the screen, which sets the counts.
        var (requestCount, decisionCount, unread) = (new Interface.Badge(), new Interface.Badge(), new Interface.Badge());
        // The order is a contract. InCompetitionRenderer reaches requests as 1 and decisions as 2,
        // falls back to 0, and the store keeps the open tab as such a number. A tab put in between
        // would shift them.
        Tab[] tabs =
        [
            new("Bracket", tree) { Term = "in_competition.tabs.bracket" },
            new("Requests", requests) { Term = "in_competition.tabs.requests", Children = { requestCount } },
            new("Decisions", decisions) { Term = "in_competition.tabs.decisions", Children = { decisionCount } },
            new("Wall", wall) { Term = "in_competition.tabs.wall" },
        ];
        var bar = new TabBar("Tabs", tabs);
        var (chat, gifts) = (
            new IconButton("Chat", "chat")
            {
                Height = Theme.ButtonHeight.Large,
                Children = { unread },
                Clicked = { OpenChat },
            },
            new IconButton("Gifts", "gifts")
            {
                Height = Theme.ButtonHeight.Large,
                Clicked = { () => GiftsLBHelper.OpenSendGiftsPopUp(GiftsHelper.CompetitionContext) },
            }
        );
        var status = CompetitionStatus.Build();
        var actions = new Row("ActionRow", Theme.Space.BetweenTargets, Alignment.MiddleRight)
        {
            Children = { CompetitionActionButtons.Build(location, join), gifts, chat },
        };
        var footer = new Column("Footer", Theme.Space.BetweenTargets) { Padding = new(0, 0, 0, FooterPadding), ExpandsWidth = true };
        // The status is one object with one place: here in the newer room, or above the tab bar in
        // the older one. The two conditions on isNewer must stay opposite.
        if (isNewer)
            footer.Children.Add(status);
        footer.Children.Add(actions);
        var frame = new ScreenFrame("Panel");
        // Parts are added from top to bottom in this order. In the newer room the status is null
        // at this point, and OfType drops it.
        foreach (
            var part in new[]
            {
                InCompetitionInformation.Build(location),
                CompetitionSharing.Build(),
                isNewer ? null : status,
                bar,
                tree,
                requests,
                decisions,
                wall,
                footer,
            }.OfType<SceneObject>()
        )
            frame.Content.Add(part);
        // One route object serves twice: as a component of the scene, and as the screen's route,
        // whose title the screen renews when the competition changes.
        var route = new InCompetitionRouteRenderer { Location = location, IsNewer = isNewer };
        var screen = new InCompetitionRenderer
        {
            loadingCircle = loading,
            content = frame,
            tabsManager = bar.Component,
            btns = tabs,
            requestsNotificationBadge = requestCount.Component,
            activitiesNotificationBadge = decisionCount.Component,
            quickChatButton = chat,
            unread = unread.Component,
            socialGiftingButton = gifts,
            route = route,
        };
        // The frame and the loading star share the panel, and Render shows one or the other.
        var panel = new SceneObject("Room") { Children = { frame, loading } };
        panel.Transform.Fill();
        var scene = new SceneObject("InCompetition") { Components = { screen, route }, Children = { panel } };
        scene.Transform.Fill();
        return scene;
    }
}
