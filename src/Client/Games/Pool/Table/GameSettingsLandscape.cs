/*
 * Builds the pool settings panel and keeps its controls in step with SharedMemory. Build makes the
 * slider and three switches, hands them to this component, and lays them out as rows only when the
 * local user is playing. Once the component starts, WhenStarted copies the stored values into the
 * controls and then listens, so a change is written back at once and the panel is given no save
 * action.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Toggles;

[assembly: Template<Quorzel.Games.Pool.GameSettingsLandscape>("Prefabs/Popups/Games/GameSettingsLandscape")]

namespace Quorzel.Games.Pool;

/// <summary>The table's settings, and how the player likes to aim. All of it holds at once.</summary>
sealed class GameSettingsLandscape : Component, ITemplate
{
    const int MostSensitive = 6;

    public required Slider poolSenSlider { get; init; }
    public required Label poolSenValue { get; init; }
    public required ToggleSwitch poolTouchAim { get; init; }
    public required ToggleSwitch poolTouchShoot { get; init; }
    public required ToggleSwitch poolAimWheel { get; init; }

    public static SceneObject Build()
    {
        var sensitivity = new ValueSlider("Sensitivity")
        {
            Component =
            {
                WholeNumbers = true,
                Min = 1,
                Max = MostSensitive,
            },
        };
        var (aim, shoot, wheel) = (new Switch("TouchAim"), new Switch("TouchShoot"), new Switch("AimWheel"));
        var value = Theme.Title1.Label(Theme.BrassLight);
        var settings = new GameSettingsLandscape
        {
            poolSenSlider = sensitivity.Component,
            poolSenValue = value,
            poolTouchAim = aim.Component,
            poolTouchShoot = shoot.Component,
            poolAimWheel = wheel.Component,
        };
        SceneObject[] rows = GameStore.IAmPlaying()
            ?
            [
                OptionRow.Build(
                    "Sensitivity",
                    GameOptionAlignment.OneRow,
                    sensitivity,
                    new Words("Name", Theme.Body2_Bold, Theme.Ivory, atStart: true, wraps: true)
                    {
                        Term = "games.pool.settings.sensitivity",
                    },
                    new Words("Chosen", value, atStart: true)
                ),
                OptionRow.Build("TouchAim", "games.pool.settings.touch_aim", aim),
                OptionRow.Build("TouchShoot", "games.pool.settings.touch_shoot", shoot),
                OptionRow.Build("AimWheel", "games.pool.settings.wheel", wheel),
            ]
            : [];
        var panel = GameSettings.Build(save: null, rows);
        // The component goes in only with the rows. Without them its controls are not in the
        // panel, so there is nothing to fill or to listen to.
        if (rows.Length > 0)
            panel.Components.Add(settings);
        return panel;
    }

    protected override void WhenStarted()
    {
        // Set silently and before the listener is added, so showing the stored value does not
        // write it back.
        poolSenSlider.SetSilently(SharedMemory.CueSensitiveInt);
        Tell(SharedMemory.CueSensitiveInt);
        poolSenSlider.ValueChanged.AddListener(value =>
        {
            Tell(value);
            // The slider hands over a float; rounding before the cast keeps 2.9999 from being cut
            // down to 2.
            SharedMemory.SetCueSensitive((int)MathF.Round(value));
        });
        Bind(poolTouchAim, SharedMemory.TouchToAim, SharedMemory.SetTouchToAim);
        Bind(poolTouchShoot, SharedMemory.TouchToShoot, SharedMemory.SetTouchToShoot);
        // This switch also reaches a running game at once. With no controller instance, only the
        // stored value changes.
        Bind(poolAimWheel, SharedMemory.Wheel, isOn =>
        {
            SharedMemory.SetWheel(isOn);
            PoolGameController.Instance?.SetWheelActive(isOn);
        });
    }

    void Tell(float value) => poolSenValue.Text = value.ToString("0", CultureInfo.InvariantCulture);

    /// <summary>
    /// The value is set before the listener is added, so filling the switch stores nothing. The
    /// listener takes no argument and reads what the switch holds when the event fires.
    /// </summary>
    static void Bind(ToggleSwitch control, bool isOn, Action<bool> store)
    {
        control.Value = isOn;
        control.onValueChange.Add(() => store(control.Value));
    }
}
