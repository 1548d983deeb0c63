/*
 * The pause dialog whose control is a list with one entry for each minute from 1 to LongestPause.
 * Build leaves the list empty, and WhenStarted fills it with translated texts and turns the chosen
 * index into minutes.
 */
using System.Globalization;
using Quorzel.Interface;

[assembly: Template<Quorzel.PauseGame>(Quorzel.PauseGame.Path)]

namespace Quorzel;

/// <summary>The dialog with a list of times.</summary>
sealed class PauseGame : PauseDialog, ITemplate
{
    /// <summary>
    /// Differs from PauseGamePopup.Path only in its capital U, so the two are easily mistaken for
    /// each other; PauseAction opens this one.
    /// </summary>
    internal const string Path = "Prefabs/Popups/Games/PauseGamePopUp";

    public required DropDown pauseDropDown { get; init; }

    public static SceneObject Build()
    {
        var times = new DropDownField("Minutes");
        return Build("PauseGamePopUp", times, (options, pause, notice) => new PauseGame
            {
                pauseOptions = options,
                pauseButton = pause,
                notice = notice,
                pauseDropDown = times.Component,
            });
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        pauseDropDown.Options =
        [
            .. Enumerable
                .Range(1, LongestPause)
                .Select(minutes => I18n.T("pause_minutes", "MINUTES", minutes.ToString(CultureInfo.InvariantCulture), count: minutes)),
        ];
        // The index begins at 0 and the minutes at 1: the third entry has index 2 and means 3
        // minutes.
        pauseDropDown.ValueChanged.AddListener(index => pauseDuration = index + 1);
    }
}
