/*
 * Builds a gallery page with the controls for choosing: segments, radio buttons, check boxes,
 * switches, sliders, steppers and ordered rows. Controls that need a call or a setting on their
 * component are made first and kept in locals. Build brings them into the state to be shown and
 * then places them in the tree among those written in place.
 */
[assembly: Template<Quorzel.Interface.ChoiceSheet>("Gallery/Choices")]

namespace Quorzel.Interface;

sealed class ChoiceSheet : ITemplate
{
    public static SceneObject Build()
    {
        // The switch named On below keeps its default state; this one has to be turned off.
        var isOff = new Switch("Off");
        isOff.Component.Value = false;
        var setting = new SettingSwitch("Setting");
        setting.Component.AddListener();
        var (segments, icons, radio) = (
            new Segments("Whose") { Terms = ["news", "support", "rules", "whats_new"], Chosen = 1 },
            new Segments("Kind") { Icons = ["games", "table", "leaderboard"] },
            new RadioButtons("Speed") { Terms = ["news", "support", "rules"] }
        );
        // Run by hand once terms, icons and choice are set, so that the three controls respond to
        // the choice they start with. OptionButtons is their common type, which lets one loop
        // serve segments and radio buttons alike.
        foreach (var options in new OptionButtons[] { segments.Component, icons.Component, radio.Component })
            options.OnValueChange();
        // The index counts from 0, so this locks the third button; with fewer than three terms
        // there would be none to lock.
        radio.Component.segmentButtons[2].Interactable = false;
        var some = new CheckBox("Some") { Term = "whats_new" };
        // Switched on directly, as a third look beside the ticked and the unticked box.
        some.Some.ActiveSelf = true;
        // Score, Locked and Muted show their controls when they cannot be used. The two steppers
        // share the range 2 to 6: Seats stands at 4 and can go both ways, while Most stands at 6,
        // its upper end.
        return Gallery.Sheet(
            "Choices",
            segments,
            Gallery.Across(icons, new Segments("Score") { Texts = ["31", "41", "61"], Interactable = false }),
            Gallery.Across(
                radio,
                new Column("Column")
                {
                    ExpandsWidth = true,
                    Children =
                    {
                        new CheckBox("Chat") { Term = "news", IsOn = true },
                        new CheckBox("Watchers") { Term = "support" },
                        some,
                    },
                },
                new Column("Column")
                {
                    ExpandsWidth = true,
                    Children =
                    {
                        new Switch("On"),
                        isOff,
                        new Switch("Locked") { Interactable = false },
                        setting,
                    },
                }
            ),
            Gallery.Across(new ValueSlider("Volume") { Value = 0.6f }, new ValueSlider("Muted") { Value = 0.3f, Interactable = false }),
            new ValueSlider("Seconds")
            {
                Steps = ["10", "20", "30", "45", "60"],
                Say = value => I18n.T("timer_days", "DAYS", $"{value}"),
                Value = 2,
            },
            Gallery.Across(
                new Stepper("Seats")
                {
                    Min = 2,
                    Max = 6,
                    Value = 4,
                },
                new Stepper("Most")
                {
                    Min = 2,
                    Max = 6,
                    Value = 6,
                }
            ),
            new OrderedRows("Sections") { Rows = [("news", "news"), ("support", "support"), ("rules", "rules")] }
        );
    }
}
