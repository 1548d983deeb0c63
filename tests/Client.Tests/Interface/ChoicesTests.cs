/*
 * Clicks the pieces with which a player chooses or enters something, and checks what their
 * listeners are told and where their moving parts come to rest. Place puts a piece on a canvas of
 * its own, and tests with numeric choices collect them in told.
 */
using Quorzel.Interface;

namespace Quorzel.Client.Tests.Interface;

public class ChoicesTests
{
    /// <summary>
    /// Empty at the start of each test, since xunit makes a new instance for each.
    /// </summary>
    readonly List<int> told = [];

    [Fact]
    public void A_click_chooses_once_and_the_mark_glides_there()
    {
        using var host = new ClientHost();
        var segments = Place(new Segments("Score") { Texts = ["31", "41", "61"] }).Get<QuorzelGenericSegmentedButton>()!;
        segments.OnValueChange(told.Add);
        host.Click("/Canvas/Score/61");
        // The mark's X is counted from the chosen segment: away from zero while it glides, zero on
        // arrival.
        Assert.NotEqual(0, segments.toggle!.LocalPosition.X);
        host.Seconds(0.3);
        host.Click("/Canvas/Score/61");
        Assert.Equal([2], told);
        Assert.Equal(0, segments.toggle.LocalPosition.X, 0.01f);
        Assert.Equal((1, 1.25f), (segments.segmentTexts[0].Transform.LocalScale.X, segments.segmentTexts[2].Transform.LocalScale.X));

        // Setting the index in code moves the mark at once and tells nobody, so told still holds
        // one entry.
        segments.currentIndex = 1;
        Assert.Equal((1, 0, 1), (segments.currentIndex, segments.toggle.LocalPosition.X, told.Count));
        // With shouldToggle off, a click leaves the index at 1 and tells -1.
        segments.OnValueChange(told.Add, shouldToggle: false);
        host.Click("/Canvas/Score/31");
        Assert.Equal((1, -1), (segments.currentIndex, told[^1]));
    }

    [Fact]
    public void Options_are_numbered_as_they_are_seen()
    {
        using var host = new ClientHost();
        var radio = Place(new RadioButtons("Speed") { Terms = ["a", "b", "c"] }).Get<QuorzelGenericRadioButton>()!;
        radio.DisableOptionAtIndex(1);
        radio.OnValueChange(told.Add);
        // With b disabled, c is the second option to be seen and so reports 1, though its button
        // is still at index 2.
        host.Click(radio.segmentButtons[2]);
        Assert.Equal([1], told);
    }

    [Fact]
    public void Forcing_a_switch_stops_its_slide()
    {
        using var host = new ClientHost();
        Resources.Mount(Repository.Folder("assets"));
        var sounds = Place(new SettingSwitch("Sounds")).Get<QuorzelGenericToggle>()!;
        var states = new List<bool>();
        sounds.AddListener(states.Add);
        sounds.isOn = true;
        host.Click(sounds);
        Assert.Equal([false], states);
        // Comes while the click's slide towards off is still running. If that went on, the knob
        // would end away from onXPos although isOn is true.
        sounds.ForceToggle(true);
        host.Seconds(0.3);
        Assert.Equal((true, sounds.onXPos), (sounds.isOn, sounds.movingToggle!.Transform.AnchoredPosition.X));
    }

    [Fact]
    public void An_error_stays_until_the_text_is_changed()
    {
        using var host = new ClientHost();
        var field = new InputField("Name") { CanBeCleared = true };
        Place(field);
        field.Component.Text = "Yo";
        host.Frames();
        field.ShowError("something_went_wrong");
        Assert.True(Scenes.Find("Error") is { IsActive: true });
        // Clearing counts as a change of the text, so the error goes, and the clear button goes
        // with the last character.
        host.Click("Clear");
        Assert.Equal(
            ("", false, false),
            (field.Component.Text, Scenes.Find("Error") is { IsActive: true }, Scenes.Find("Clear") is { IsActive: true })
        );
    }

    [Fact]
    public void A_stepper_stops_at_its_ends()
    {
        using var host = new ClientHost();
        var steps = Place(
                new Stepper("Seats")
                {
                    Min = 2,
                    Max = 4,
                    Value = 3,
                }
            )
            .Get<NumberSteps>()!;
        steps.ValueChanged.AddListener(told.Add);
        host.Click("More");
        host.Click("More");
        host.Click("Less");
        // From 3 the first click leads to 4. The second is already at Max and tells nothing, and
        // Less leads back to 3.
        Assert.Equal([4, 3], told);
    }

    static SceneObject Place(SceneObject piece)
    {
        piece.Transform.Size = new(900, 300);
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { piece } });
        return piece;
    }
}
