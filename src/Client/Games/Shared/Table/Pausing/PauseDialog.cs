/*
 * The common part of the two pause dialogs: it builds the panel, decides whether the player may
 * pause, and sends the chosen time. A derived class passes its own control to Build, with a
 * function that creates its component, and writes each change of the control into pauseDuration.
 * On start either the choice and the button are shown or the notice with the reason, never both.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Asks for how long the game is to rest. Whoever may not pause it reads why.</summary>
abstract class PauseDialog : Component
{
    const int MostPauses = 3;
    protected const int LongestPause = 5;

    /// <summary>What there is to choose.</summary>
    public required SceneObject pauseOptions { get; init; }
    public required QuorzelGenericButton pauseButton { get; init; }
    public required LocalizedText notice { get; init; }

    /// <summary>In minutes.</summary>
    public int pauseDuration { get; protected set; } = 1;

    /// <summary>The term of what keeps the player from pausing; empty if nothing does.</summary>
    static string Obstacle =>
        !GameStore.IAmCreator() ? "ingame.pause.creator"
        : !UserHelper.IAmZorva() ? "ingame.pause.zorva"
        : (int)GameStore.Read("num_paused", 0) >= MostPauses ? "ingame.pause.limit"
        : "";

    public void PauseGameAction()
    {
        GameStore.PauseGame(pauseDuration);
        PopupsScheduler.Dismiss("pause_popup");
    }

    /// <summary>
    /// The component is made by the caller's function, because only the derived class knows its own
    /// required control; the shared parts are handed to it ready made.
    /// </summary>
    protected static SceneObject Build(
        string name,
        SceneObject choice,
        Func<SceneObject, QuorzelGenericButton, LocalizedText, PauseDialog> create
    )
    {
        var options = new Column("Options", Theme.Space.Inside)
        {
            ExpandsWidth = true,
            Children = { PopupPanel.Line("Question", "ingame.pause.how_long", Theme.Body1, Theme.Ivory), choice },
        };
        var notice = PopupPanel.Line("Notice", "ingame.pause.limit", Theme.Body1, Theme.Ivory);
        var field = PopupPanel.Field("Body", notice);
        var pause = new GenericButton("Pause") { Surface = Theme.Buttons.Green, Term = "ingame.pause" };
        return new PopupPanel(name, "pause")
        {
            Components = { create(options, pause.Component, notice.Get<LocalizedText>()!) },
            Children = { PopupPanel.Header("ingame.pause.title"), options, field, pause },
        };
    }

    protected override void WhenStarted()
    {
        // Looked up once, so a dialog that is already open doesn't react to later changes. The
        // first reason that applies wins: a creator with 2 pauses behind him gets no notice, with
        // 3 he reads about the limit.
        var obstacle = Obstacle;
        pauseOptions.SetActive(obstacle == "");
        pauseButton.Object.SetActive(obstacle == "");
        // The parent is the field around the notice; hiding only the text would leave an empty
        // box.
        notice.Object.Parent!.SetActive(obstacle != "");
        notice.Term = obstacle;
        pauseButton.OnClick(PauseGameAction);
    }
}
