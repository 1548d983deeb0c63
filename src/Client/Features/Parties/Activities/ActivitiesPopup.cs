using Quorzel.Interface;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Parties.Scripts.Helpers;
using Quorzel.Parties.Scripts.Loggers;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Parties.Views.ActivitiesPopup>("PartyActivitiesPopup")]

namespace Quorzel.Parties.Views;

/// <summary>The competitions of the open party, and those that are ready to begin in the game it has chosen.</summary>
sealed class ActivitiesPopup : GenericPopupRenderer, ITemplate
{
    public required GenericButton createCompButton { get; init; }
    public required IconButton changeGameButton { get; init; }
    public required Label compsTabTitle { get; init; }

    public static SceneObject Build()
    {
        var (change, heading) = (new IconButton("ChangeGame", "swap"), new SectionHeader("Game"));
        var create = new GenericButton("CreateCompetition")
        {
            Surface = Theme.Buttons.Play,
            Icon = "plus",
            Type = Theme.ButtonM,
            Term = "parties.own_competition",
            Height = Theme.ButtonHeight.Large,
        };
        heading.End.Add(change);
        var ready = new Column("ReadyList", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components = { new LayoutElement { FlexibleHeight = 1 } },
            Children = { heading, CompetitionPresetsListOSA.Build() },
        };
        var ours = CompetitionsListOSA.Build();
        return new PopupSheet("PartyActivities")
        {
            Components =
            {
                new ActivitiesPopup
                {
                    createCompButton = create,
                    changeGameButton = change,
                    compsTabTitle = heading.Title,
                },
            },
            Frame =
            {
                Title = "parties.activities",
                Back = { () => PopupsScheduler.Dismiss(PartyPopupsController.Activities) },
                Content =
                {
                    new TabBar(
                        "Tabs",
                        new Tab("Ready", ready) { Term = "parties.ready_competitions" },
                        new Tab("Ours", ours) { Term = "parties.our_competitions" }
                    ),
                    ready,
                    ours,
                    create,
                },
            },
        };
    }

    protected override void WhenCreated()
    {
        createCompButton.Clicked.AddListener(OpenCompCreationPopup);
        changeGameButton.Clicked.AddListener(OpenChangeGamePopup);
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(this, state => state.GetState<PartyState>().currentPartyGame, UpdateCompsTabTitle);

    void UpdateCompsTabTitle(string? partyCurrentGame) =>
        compsTabTitle.Text = string.IsNullOrEmpty(partyCurrentGame) ? "" : I18n.T("games." + partyCurrentGame);

    static void OpenCompCreationPopup()
    {
        if (SignedIn.User is { } player)
            CompetitionsHelper.CheckCreatePermission(player, showNewCompsCreationPopup: true, "party");
        QuorzelHandlers.VarduneLog(new PartyLogger("create_competition"));
    }

    static void OpenChangeGamePopup()
    {
        PartyHelper.OpenChangeGamePopup(null);
        QuorzelHandlers.VarduneLog(new PartyLogger("change_game_clicked"));
    }
}
