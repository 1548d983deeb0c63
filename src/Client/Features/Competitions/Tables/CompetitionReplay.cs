using Quorzel.Interface;
using Quorzel.Models;

[assembly: Quorzel.Entry<Quorzel.CompetitionReplay>(order: 5)]

namespace Quorzel;

/// <summary>At the end of a competition, for whoever is out or has won it: the way into another one.</summary>
sealed class CompetitionReplay : SummaryPanel
{
    public override string Key => "CompetitionReplay";

    public override bool IsTile => true;

    public override bool IsOffered =>
        SignedIn.Settings is { competition_replay_button: true }
        && GameStore.IsCompetition()
        && GameStore.IAmPlaying()
        && !CompetitionHost.GoesOn()
        && !CompetitionHost.IsPlayedAgain
        && GameStore.HaveNewCompetition() is { HasValues: true };

    public override SceneObject Build() =>
        new GenericButton("PlayCompetition")
        {
            Surface = Theme.Buttons.Green,
            Icon = "trophy",
            Term = "competitions.play_another",
            Type = Theme.ButtonM,
            Height = Theme.Space.TouchTarget,
            Clicked = { Enter },
        };

    static void Enter()
    {
        if (GameStore.HaveNewCompetition() is not { HasValues: true } offered)
            return;
        var competition = Json.Read<Competition>(offered)!;
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateGameModule(competition.game_module));
        CompetitionActions.ValidateCompetitionProcess(competition, "game_summary_competition");
        QuorzelHandlers.VarduneLog(
            new InterfaceEvent(new("game_summary_popup_competitions_replay_button_clicked", InterfaceEvent.ComponentType.game_summary))
        );
    }
}
