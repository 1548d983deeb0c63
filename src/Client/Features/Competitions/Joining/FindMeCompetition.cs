using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Has the server find a competition for the player, and leads into it.</summary>
sealed class FindMeCompetition : Component
{
    public required QuorzelGenericButton FindCompetitionButton { get; init; }

    static bool findButtonEnabled => SignedIn.Settings is { find_competition_button: true };

    static bool findButtonWithPopupEnabled => SignedIn.Settings is { find_competition_popup: true };

    /// <summary>With room below the list that stands above it.</summary>
    public static SceneObject Build()
    {
        var button = new GenericButton("FindMe")
        {
            Surface = Theme.Buttons.Play,
            Icon = "search",
            Term = "competitions.find_me",
            Height = Theme.ButtonHeight.Medium,
        };
        button.Components.Add(new FindMeCompetition { FindCompetitionButton = button.Component });
        return button;
    }

    protected override void WhenCreated()
    {
        Object.SetActive(findButtonEnabled || findButtonWithPopupEnabled);
        FindCompetitionButton.OnClick(FindCompetition);
    }

    static void FindCompetition()
    {
        if (CompetitionsMatchmakingPopUp.Instance is null)
        {
            CompetitionsMatchmakingPopUp.competition = null;
            CompetitionCommands.ShowSearch();
        }
        QuorzelAPI.Ask(
            "get",
            "competitions/find_me_competition",
            new JObject { ["game_module"] = UniduxWrapper.State.GetState<CompetitionState>().gameModule },
            OnFindSuccess,
            OnFindFail,
            isSilent: true
        );
    }

    static void OnFindSuccess(JObject answer)
    {
        PopupsScheduler.Dismiss(CompetitionsMatchmakingPopUp.PopupName);
        if (answer["competition"] is not JObject found)
            return;
        var competition = Json.Read<Competition>(found)!;
        if (CompetitionsHelper.IsRapidCompetition(competition))
        {
            CompetitionActions.JoinCompetition(competition, "FindMeCompetition");
            return;
        }
        if (!findButtonWithPopupEnabled)
        {
            CompetitionActions.GoToRoom(competition.id);
            return;
        }
        PopupsScheduler.Show(
            new BasePopup<CompetitionSuggestedPopupParameters>("matchmaking_popup")
            {
                TemplatePath = "Competitions/CompetitionSuggested",
                Parameters =
                {
                    Competition = competition,
                    Action = () => CompetitionActions.GoToRoom(competition.id),
                    OpensRoom = true,
                },
            }
        );
    }

    /// <summary>Who finds none is told nothing.</summary>
    static void OnFindFail() => PopupsScheduler.Dismiss(CompetitionsMatchmakingPopUp.PopupName);
}
