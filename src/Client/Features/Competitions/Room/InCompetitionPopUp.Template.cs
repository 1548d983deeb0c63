/*
 * Builds the popup for one bracket table: a scaled table on top, the buttons below it, and the
 * component that drives both. Build makes the buttons first and gives them to the component
 * through its required members. Clicks are bound after that, since the handlers are methods of the
 * finished component. Buttons start hidden, and RenderButtons decides from the competition's state
 * which of them appear and what the changing ones say.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.InCompetitionPopUp>("Competitions/InCompetitionPopUp")]

namespace Quorzel;

sealed partial class InCompetitionPopUp : ITemplate
{
    /// <summary>As often as a drawn game is played again, and once more.</summary>
    const int MostRecordings = 4;

    /// <summary>
    /// TableRoom is a fixed height for the table's place and is not worked out from TableScale, so
    /// whoever changes one should check the other.
    /// </summary>
    const float TableScale = 1.7f,
        TableRoom = 520;

    public required TreeTable table { get; init; }
    public required GenericButton movePlayerButton { get; init; }
    public required GenericButton kickButton { get; init; }
    public required GenericButton watchGameButton { get; init; }
    public required SceneObject viewProfileButton { get; init; }
    public required SceneObject viewScoresButton { get; init; }
    public required SceneObject banButton { get; init; }
    public required SceneObject refundFromOrganizerButton { get; init; }
    public required SceneObject setAsWinnerButton { get; init; }
    public required IReadOnlyList<GenericButton> recordingButtons { get; init; }

    /// <summary>"remove" before the first game, and "kick" during one.</summary>
    string? kickTrigger;

    public static SceneObject Build()
    {
        var table = TreeTable.Build("GameTable");
        table.Transform.LocalScale = new(TableScale);
        // These three get no term, because their words change with the state: RenderButtons writes
        // them, for instance "cancel_moving" in place of "move_player".
        var (move, kick, watch) = (Quiet("Move", "swap"), Quiet("Kick", "remove"), Quiet("Watch", "eye"));
        watch.Surface = Theme.Buttons.Green;
        var (profile, scores, ban, refund, winner) = (
            Quiet("Profile", "player", "in_competition.popups.view_profile"),
            Quiet("Scores", "scores", "in_competition.popups.view_scores"),
            Quiet("Ban", "blocked", "competitions.popups.ban.submit"),
            Quiet("Refund", "coin", "in_competition.popups.refund"),
            Quiet("Winner", "trophy", "in_competition.popups.set_winner")
        );
        // A fixed pool of buttons Recording0 to Recording3. RenderRecordings shows as many as
        // there are games and hides the rest.
        GenericButton[] recordings = [.. Enumerable.Range(0, MostRecordings).Select(i => Quiet($"Recording{i}", "play"))];
        var popup = new InCompetitionPopUp
        {
            table = table.Get<TreeTable>()!,
            movePlayerButton = move,
            kickButton = kick,
            watchGameButton = watch,
            viewProfileButton = profile,
            viewScoresButton = scores,
            banButton = ban,
            refundFromOrganizerButton = refund,
            setAsWinnerButton = winner,
            recordingButtons = recordings,
        };
        // The recording buttons are missing here because their action needs a game's id, which
        // RenderRecordings learns later.
        foreach (
            var (button, action) in new (GenericButton, Action)[]
            {
                (move, popup.MovePlayer),
                (kick, popup.KickPlayer),
                (watch, popup.WatchGameClicked),
                (profile, popup.ViewProfileClicked),
                (scores, popup.ViewScoreClicked),
                (ban, popup.BannedClicked),
                (refund, popup.RefundClicked),
                (winner, popup.SetWinner),
            }
        )
            button.Clicked.Add(action);
        var panel = new PopupPanel("InCompetition", "bracket")
        {
            Components = { popup },
            Children =
            {
                new SceneObject("TablePlace") { Components = { new LayoutElement { Height = TableRoom } }, Children = { table } },
            },
        };
        // The order of this list is the order in which the buttons join the panel, whatever the
        // order they were made in.
        foreach (var button in (ReadOnlySpan<GenericButton>)[watch, profile, move, kick, ban, refund, winner, scores, .. recordings])
            panel.Children.Add(button);
        return panel;
    }

    static GenericButton Quiet(string name, string icon, string? term = null)
    {
        var button = new GenericButton(name)
        {
            Icon = icon,
            Surface = Theme.Buttons.SolidGrey,
            Height = Theme.ButtonHeight.Medium,
            Type = Theme.ButtonM,
            Spacing = 16,
        };
        // Hidden until RenderButtons has run, so a popup whose game is not found in the store
        // offers nothing to press.
        button.Object.ActiveSelf = false;
        // A single space holds the place of the text until SetText gives the real one.
        if (term is null)
            button.Text = " ";
        else
            button.Term = term;
        return button;
    }
}
