/*
 * Build assembles the page and its ClubInfo component. The parts are made first, because the
 * component takes them through required properties, and only then placed in the tree. From top to
 * bottom the page holds a row with tabs and close button, then the about and posts pages. Within
 * about, the message and the answers stand below the scroll area, so they stay in view while the
 * content moves. What is visible is decided later by the render methods.
 */
using Quorzel.Interface;

namespace Quorzel;

sealed partial class ClubInfo
{
    const float TrophyWidth = 240;

    public static SceneObject Build()
    {
        // The content spans the window's width and takes its height from its children, which is
        // what lets the scroll view move it once it outgrows the window.
        var (card, content) = (
            ClubOverviewPanelNew.Build(),
            new Column("Content", Theme.Space.BetweenBlocks)
            {
                Transform =
                {
                    AnchorMin = new(0, 1),
                    AnchorMax = new(1, 1),
                    Pivot = new(0.5f, 1),
                },
                ExpandsWidth = true,
                Components = { new ContentFitter { Height = Fit.Preferred } },
            }
        );
        var (about, posts) = (Column("About"), ClubPostsEntry.Build());
        // The bar is handed the two pages it offers, but they become children of the page itself
        // further down.
        var tabs = new TabBar("Tabs", new Tab("Info", about) { Term = "inclub.about" }, new Tab("Posts", posts) { Term = "inclub.posts" })
        {
            Components = { new LayoutElement { FlexibleWidth = 1 } },
        };
        // Kept in variables because the component needs the shelf and the header's count as well
        // as the part that contains them.
        var (close, here, shelf) = (
            new IconButton("ClosePage", "close") { Clicked = { () => InClubScene.ins?.CloseSubScene() } },
            new SectionHeader("Heading") { Term = "inclub.here_now" },
            new Shelf("HereNow", ShelfHeight)
        );
        // Empty at first; ShowTrophies fills it when the answer has come.
        var trophies = new Row("Trophies", alignment: Alignment.MiddleCenter);
        // The three sections made through Part start hidden and are added to the content through
        // these properties below.
        var info = new ClubInfo
        {
            clubOverviewNew = card.Get<ClubOverviewPanelNew>()!,
            hereNow = Part("Here", here, shelf),
            faces = shelf,
            facesCount = here.Count,
            trophiesContent = trophies,
            trophiesContainer = Part(
                "LatestTrophies",
                new SectionHeader("Heading")
                {
                    Term = "inclub.trophies.latest",
                    End =
                    {
                        new GenericButton("AllTrophies")
                        {
                            Surface = new(SkiaSharp.SKColors.Transparent, Theme.Brass),
                            Type = Theme.ButtonS,
                            Term = "inclub.trophies.all",
                            Height = 88,
                            Clicked = { OpenClubTrophy },
                        },
                    },
                },
                trophies
            ),
            trophiesInfoContainer = Part(
                "NoTrophies",
                new ListRow("TrophyInfo")
                {
                    Icon = "trophy",
                    Term = "inclub.trophies",
                    DetailsTerm = "inclub.trophies.first",
                    Clicked = { InClubLBHelper.OpenTrophyInfoPopUp },
                }
            ),
            tabs = tabs.Component,
            closeButton = close,
            joinButton = Answer("JoinClub", "inclub.join", Theme.Buttons.Play),
            requestButton = Answer("RequestToJoin", "clubs.ask", Theme.Buttons.Play),
            cancelButton = Answer("CancelRequest", "inclub.cancel_request", Theme.Buttons.Outline),
            acceptInvitationButton = Answer("AcceptInvitation", "inclub.join", Theme.Buttons.Play),
            declineButton = Answer("DeclineInvitation", "inclub.decline", Theme.Buttons.Outline),
            joinAsGuestButton = Answer("JoinAsGuest", "inclub.look_around", Theme.Buttons.Outline),
            privateMsg = new(),
        };
        // This is also the order on screen. The two trophy sections share one place, since
        // ShowTrophies activates one and hides the other.
        foreach (var part in new[] { card, info.hereNow, info.trophiesContainer, info.trophiesInfoContainer })
            content.Children.Add(part);
        // The flexible height gives the scroll area whatever the message and the answers leave
        // over. The negative padding widens the mask by the screen margin on both sides, so that
        // content reaching into the margin is not cut off.
        about.Children.Add(
            new SceneObject("Scroll")
            {
                Components =
                {
                    new Image { Color = SkiaSharp.SKColors.Transparent },
                    new RectangleMask { Padding = new(-Theme.Space.ScreenMargin, 0) },
                    new LayoutElement { FlexibleHeight = 1 },
                    new ScrollView { Content = content.Transform, Horizontal = false },
                },
                Children = { content },
            }
        );
        // The text takes the component created above as its own, so setting Term or Object on
        // privateMsg in RenderAnswers changes this very text.
        about.Children.Add(new Words("Private", Theme.Body1, Theme.Mist, wraps: true) { Component = info.privateMsg });
        // All six share one row, yet RenderAnswers leaves at most two visible: accept and decline
        // for an invited player, or request and look around in a closed club.
        about.Children.Add(
            new Row("Answers", Theme.Space.BetweenTargets, Alignment.UpperLeft)
            {
                ExpandsWidth = true,
                Children =
                {
                    info.joinButton,
                    info.requestButton,
                    info.cancelButton,
                    info.acceptInvitationButton,
                    info.declineButton,
                    info.joinAsGuestButton,
                },
            }
        );
        var page = Column("ClubInfo");
        // ClubInfo sits on the page itself, so it subscribes to the state when the whole page is
        // enabled.
        page.Components.Add(info);
        // Aligned to the right, so the close button keeps its place when the tabs are hidden from
        // those who are not members.
        foreach (
            var part in new[]
            {
                new Row("Top", Theme.Space.BetweenTargets, Alignment.MiddleRight) { Children = { tabs, close } },
                about,
                posts,
            }
        )
            page.Children.Add(part);
        return page;
    }

    static void OpenClubTrophy() => InClubScene.ins?.OpenClubTrophy();

    /// <summary>
    /// The flexible height makes a page fill the space below the top row.
    /// </summary>
    static SceneObject Column(string name) =>
        new Column(name, Theme.Space.BetweenTargets) { ExpandsWidth = true, Components = { new LayoutElement { FlexibleHeight = 1 } } };

    /// <summary>
    /// Sections start inactive, because nothing is known yet about faces or trophies; otherwise
    /// bare headings would show until the first render or answer.
    /// </summary>
    static SceneObject Part(string name, params ReadOnlySpan<SceneObject> children)
    {
        var part = new Column(name) { Object = { ActiveSelf = false }, ExpandsWidth = true };
        foreach (var child in children)
            part.Children.Add(child);
        return part;
    }

    /// <summary>
    /// A width of 0 leaves the sharing to the row, so the visible answers divide it between them
    /// however long their words are.
    /// </summary>
    static GenericButton Answer(string name, string term, Surface surface) =>
        new(name)
        {
            Surface = surface,
            Type = Theme.ButtonM,
            Term = term,
            Height = Theme.ButtonHeight.Large,
            Width = 0,
        };
}
