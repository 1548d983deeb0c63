/*
 * While enabled, the page listens to the settings and the clubs state and renders the open club on
 * each change. RenderInfo sets tabs and close button, updates the card and the faces, asks for
 * trophies and ends with the answers. Since changes come often, two fields hold back costly work:
 * shownFaces avoids rebuilding the same faces, trophiesOf avoids asking twice for the same club.
 * The trophies are not passed to the callback; ShowTrophies reads them from the state.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.ClubInfo>("Clubs/Pages/clubInfo")]

namespace Quorzel;

/// <summary>What the open club is, who is there and what it has won. Members read its posts beside, others find the way in below.</summary>
sealed partial class ClubInfo : Component, ITemplate
{
    const float FaceSize = 112,
        ShelfHeight = 176;
    /// <summary>
    /// MostFaces limits the pictures only, not the count: with 40 members online, 12 faces stand
    /// beside the number 40.
    /// </summary>
    const int MostFaces = 12,
        LatestTrophies = 3;

    public required ClubOverviewPanelNew clubOverviewNew { get; init; }
    public required SceneObject hereNow { get; init; }
    public required Shelf faces { get; init; }
    public required Label facesCount { get; init; }

    /// <summary>The latest trophies, or a word on how the first one is won.</summary>
    public required SceneObject trophiesContainer { get; init; }
    public required SceneObject trophiesContent { get; init; }
    public required SceneObject trophiesInfoContainer { get; init; }
    public required NewTabsManager tabs { get; init; }
    public required SceneObject closeButton { get; init; }

    /// <summary>
    /// The ids of the online members last drawn, in their order.
    /// </summary>
    string shownFaces = "";
    /// <summary>
    /// The club whose trophies were last asked for; 0 before the first.
    /// </summary>
    long trophiesOf;

    public void RenderInfo(Group club, User player)
    {
        var isMember = ClubsHelper.IsMember(club, player);
        tabs.Object.SetActive(isMember);
        // Other outsiders get no close button, unless their settings carry can_ghost_groups.
        closeButton.SetActive(isMember || ClubsHelper.IsGuest(club, player) || SignedIn.Settings is { can_ghost_groups: true });
        clubOverviewNew.UpdateClubOverviewPanel();
        // Members without a user are left out here, and ShowFaces relies on that when it passes
        // member.user on.
        ShowFaces(ClubsHelper.GetClubMembers(club).FindAll(member => member is { online: true, user: not null }));
        if (trophiesOf != club.id)
        {
            // Set before the request, so that renders during the wait do not send another.
            trophiesOf = club.id;
            ClubsActions.GetClubTrophies(() =>
            {
                // The page may have been destroyed by the time the answer arrives.
                if (this != null)
                    ShowTrophies();
            });
        }
        RenderAnswers(club, player);
    }

    protected override void WhenCreated() => BindAnswers();

    /// <summary>
    /// The subscription ends when the page is disabled, so it has to be made anew at each enabling
    /// and never doubles.
    /// </summary>
    protected override void WhenEnabled() =>
        UniduxWrapper.Subscribe(
            this,
            ["Settings", ClubsReducer.name],
            state =>
            {
                if (state.GetState<ClubsState>().currentGroup is { } club && SignedIn.User is { } player)
                    RenderInfo(club, player);
            },
            useTakeUntilDisable: true
        );

    void ShowTrophies()
    {
        // A missing club or answer counts as no trophies, which brings up the hint on how to win
        // the first.
        var won = (UniduxWrapper.State.GetState<ClubsState>().currentGroup?.acquired_trophies?.grouped_trophies ?? [])
            .Values.SelectMany(group => group)
            .ToList();
        trophiesContainer.SetActive(won.Count > 0);
        trophiesInfoContainer.SetActive(won.Count == 0);
        trophiesContent.DestroyChildrenNow();
        // The newest are taken from the end: of A, B, C, D and E, the page shows E, D, C.
        // AsEnumerable picks the Reverse that returns a sequence; the list's own would turn it
        // round in place and return nothing.
        foreach (var trophy in won.AsEnumerable().Reverse().Take(LatestTrophies))
        {
            var made = TrophyShelf.Make(TrophyWidth, _ => TrophyShelf.OpenTrophiesShelf());
            trophiesContent.Children.Add(made);
            made.Get<TrophyShelf>()!.LoadAvatar(trophy, -1);
        }
    }

    void ShowFaces(List<GroupUser> members)
    {
        // Ids such as "7,12,30" stand for the whole shelf: the same members in the same order need
        // no rebuild, while a changed order does.
        var now = string.Join(',', members.Select(member => member.Id));
        // Placed before the early return, so the section's visibility is set even when the faces
        // are unchanged.
        hereNow.SetActive(members.Count > 0);
        if (now == shownFaces)
            return;
        shownFaces = now;
        facesCount.Text = members.Count.ToString(CultureInfo.InvariantCulture);
        faces.Row.DestroyChildrenNow();
        foreach (var member in members.Take(MostFaces))
        {
            var (face, login) = (new PlayerPicture(FaceSize), new PlayerName(Theme.Caption2));
            faces.Items.Add(
                new Column("Face", 8, Alignment.MiddleCenter)
                {
                    ExpandsWidth = true,
                    Width = FaceSize + 96,
                    Children =
                    {
                        new SceneObject("Picture")
                        {
                            Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } },
                            Children = { face },
                        },
                        login,
                    },
                }
            );
            face.Component.SetUser(member.user!);
            login.Component.SetUser(member.user!, ItemsHelpers.DARK_BACKGROUND);
        }
    }
}
