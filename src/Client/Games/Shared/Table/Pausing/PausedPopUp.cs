using Quorzel.Interface;

[assembly: Template<Quorzel.PausedPopUp>("Prefabs/Popups/Games/All/PausedPopUp")]

namespace Quorzel;

/// <summary>Tells when the game goes on.</summary>
public sealed class PausedPopUp : Component, ITemplate
{
    public required Timer timer { get; init; }

    public static SceneObject Build()
    {
        var time = Theme.Display2.Label(Theme.Ivory);
        var timer = new Timer
        {
            text = time,
            timeFormat = Timer.TimeFormat.HHMMSS,
            countType = Timer.CountType.Down,
        };
        var panel = TablePopup.Panel("PausedPopUp");
        panel.Components.Add(new PausedPopUp { timer = timer });
        panel.Children.Add(TablePopup.Title("ingame.paused.title"));
        panel.Children.Add(TablePopup.Text("ingame.paused.message"));
        panel.Children.Add(new SceneObject("Time") { Components = { time, timer } });
        return panel;
    }

    protected override void WhenEnabled() => timer.UpdateTimeUntil((double)GameStore.Read("game_options.pause_until", 0));
}
