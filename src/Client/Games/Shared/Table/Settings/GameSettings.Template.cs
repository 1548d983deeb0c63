/*
 * Builds the settings popup of a table and ties its controls to the GameSettings component. The
 * controls are made first, because the component requires them and the rows show the very same
 * objects. Rows and component then go into one panel, with the save button last. The Build without
 * parameters is the one with a save button; the other also takes null for it, and further rows.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.GameSettings>("Prefabs/Popups/Games/GameSettings")]

namespace Quorzel;

sealed partial class GameSettings : ITemplate
{
    public required Slider gameAudioSlider { get; init; }
    public required SceneObject playerAudio { get; init; }
    public required SceneObject cardsStyleOption { get; init; }
    public required CardStyleChoice CardStyle { get; init; }
    public required QuorzelGenericSegmentedButton privateSegmentedButton { get; init; }
    public required Label passwordField { get; init; }
    public required QuorzelGenericSegmentedButton gameSpeed { get; init; }
    public required SceneObject minLevel { get; init; }
    public required Slider levelSlider { get; init; }
    public required Label sliderValue { get; init; }

    /// <summary>Without it everything holds as soon as it is chosen.</summary>
    public GenericButton? saveButton { get; init; }

    /// <summary>
    /// The button starts out disabled, since nothing has been changed when the popup opens.
    /// </summary>
    public static SceneObject Build() =>
        Build(
            new GenericButton("Save")
            {
                Surface = Theme.Buttons.Yellow,
                Term = "ingame.settings.apply",
                Interactable = false,
            }
        );

    /// <param name="more">What else a game lets players choose.</param>
    public static SceneObject Build(GenericButton? save, params SceneObject[] more)
    {
        var volume = new ValueSlider("Volume");
        // Starts empty and inactive; ShowPlayerSliders fills it and shows it once there is a row.
        var voices = new Column("Voices", Theme.Space.BetweenTargets) { Object = { ActiveSelf = false }, ExpandsWidth = true };
        var style = CardStyleChoice.Build(out var cards);
        // There is one segment for each entry of speed, in the same order, so the index of a
        // segment is also the index of its seconds.
        var (access, pace) = (
            new Segments("Access") { Terms = ["create_game.public", "create_game.private"] },
            new Segments("Speed") { Texts = [.. speed.Select(seconds => $"{seconds}")] }
        );
        // Both labels are made without text and handed to the component as well as to their rows,
        // so writing to them there changes what the row shows.
        var (password, level) = (Theme.Title1.Label(Theme.BrassLight), Theme.Title1.Label(Theme.BrassLight));
        // As built, the slider can stand only at 1 or 2; a wider range has to be set on
        // levelSlider afterwards.
        var slider = new ValueSlider("Level")
        {
            Component =
            {
                WholeNumbers = true,
                Min = 1,
                Max = 2,
            },
        };
        var styles = OptionRow.Build("CardStyle", "ingame.settings.cards", cards);
        // Kept in a variable, like the styles and the voices, because the component holds the
        // whole row and can show or hide it.
        var levels = OptionRow.Build(
            "MinLevel",
            GameOptionAlignment.OneRow,
            slider,
            new Words("Name", Theme.Body2_Bold, Theme.Ivory, atStart: true, wraps: true) { Term = "create_game.min_level" },
            new Words("Chosen", level, atStart: true)
        );
        var settings = new GameSettings
        {
            gameAudioSlider = volume.Component,
            playerAudio = voices,
            cardsStyleOption = styles,
            CardStyle = style,
            privateSegmentedButton = access.Component,
            passwordField = password,
            gameSpeed = pace.Component,
            minLevel = levels,
            levelSlider = slider.Component,
            sliderValue = level,
            saveButton = save,
        };
        // The order here is the order in the popup. The voices come right below the volume of the
        // game, and rows a game adds follow after these.
        SceneObject[] rows =
        [
            OptionRow.Build("GameVolume", "ingame.settings.volume", volume),
            voices,
            styles,
            OptionRow.Build(
                "PrivateTable",
                GameOptionAlignment.OneRow,
                access,
                new Words("Name", Theme.Body2_Bold, Theme.Ivory, atStart: true, wraps: true) { Term = "create_game.type" },
                new Words("Password", password, atStart: true)
            ),
            OptionRow.Build("GameSpeed", "create_game.speed", pace, "create_game.speed.meaning"),
            levels,
        ];
        var panel = new PopupPanel("GameSettings", "settings")
        {
            Components = { settings },
            Children = { PopupPanel.Header("ingame.settings"), PopupPanel.Field("Options", [.. rows, .. more]) },
        };
        // The same null is in settings.saveButton, so code that uses the button has to allow for
        // its absence.
        if (save is not null)
            panel.Children.Add(save);
        return panel;
    }
}
