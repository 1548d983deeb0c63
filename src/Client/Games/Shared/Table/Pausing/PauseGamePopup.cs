/*
 * The pause dialog whose control is a stepper, which counts in minutes itself, so its value goes
 * into pauseDuration unchanged. The rest, from the permission check to the sending, comes from
 * PauseDialog.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.PauseGamePopup>(Quorzel.PauseGamePopup.Path)]

namespace Quorzel;

/// <summary>The dialog with plus and minus.</summary>
sealed class PauseGamePopup : PauseDialog, ITemplate
{
    internal const string Path = "Prefabs/Popups/Games/PauseGamePopup";

    public required NumberSteps Minutes { get; init; }

    public static SceneObject Build()
    {
        // The first value must equal the initial pauseDuration: a player who confirms without
        // touching the stepper gets that one, whatever is shown here.
        var minutes = new Stepper("Minutes")
        {
            Min = 1,
            Max = LongestPause,
            Value = 1,
        };
        return Build("PauseGamePopup", minutes, (options, pause, notice) => new PauseGamePopup
            {
                pauseOptions = options,
                pauseButton = pause,
                notice = notice,
                Minutes = minutes.Component,
            });
    }

    protected override void WhenStarted()
    {
        // Needed here, since the base method connects the pause button and shows either the choice
        // or the notice.
        base.WhenStarted();
        Minutes.ValueChanged.AddListener(minutes => pauseDuration = minutes);
    }
}
