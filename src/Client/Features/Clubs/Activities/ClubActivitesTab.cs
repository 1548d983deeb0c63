using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ClubActivitesTab>("Clubs/Pages/activities")]

namespace Quorzel;

/// <summary>What is on in the open club, and a way to begin something new.</summary>
sealed class ClubActivitesTab : Component, ITemplate
{
    /// <summary>In seconds: nobody tells members what others begin.</summary>
    const float BetweenLooks = 15;

    public required ListState list { get; init; }
    public required GenericButton createNew { get; init; }

    public static SceneObject Build()
    {
        var activities = new ClubGameActivitiesList();
        var view = new ListView("Activities", activities.List)
        {
            Components = { activities },
            Empty = new NothingHere("table", "inclub.activities.none"),
            Pulled = { Fetch },
        };
        var create = new GenericButton("NewActivity")
        {
            Surface = Theme.Buttons.Play,
            Icon = "plus",
            Type = Theme.ButtonM,
            Term = "inclub.activities.new",
            Height = Theme.ButtonHeight.Large,
        };
        return new Column("Activities", Theme.Space.BetweenBlocks)
        {
            ExpandsWidth = true,
            Components =
            {
                new ClubActivitesTab { list = view.Component, createNew = create },
                new LayoutElement { FlexibleHeight = 1 },
            },
            Children = { view, create },
        };
    }

    public static void OpenActivitiesPopup()
    {
        if (MayPlay())
            PopupsScheduler.Show(new BasePopup(CreateNewClubActivity.Id) { TemplatePath = "Clubs/CreateNewClubActivity" });
        else
            GuestQuestion.Ask(showsWay: false);
    }

    public static bool MayPlay() =>
        SignedIn.User is { } player && ClubsHelper.guestCanPlayGames(UniduxWrapper.State.GetState<ClubsState>().currentGroup, player);

    protected override void WhenCreated() => createNew.Component.OnClick(OpenActivitiesPopup);

    protected override void WhenEnabled()
    {
        list.IsLoading = true;
        Fetch();
        CallLater(Fetch, BetweenLooks, every: BetweenLooks);
        // An answer that was on its way is lost.
        Listen(OurWebSocket.OnSocketOpen, Fetch);
    }

    protected override void WhenDisabled() => CancelCalls(Fetch);

    static void Fetch()
    {
        ClubsActions.FetchCompetitions();
        ClubsActions.FetchClubGames();
    }
}
