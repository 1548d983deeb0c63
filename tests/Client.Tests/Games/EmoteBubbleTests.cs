/*
 * Checks that emotes appear in the right place, play once and clean up after themselves. The
 * constructor loads the assets and builds a table with two seats and an EmotesManager. One test
 * raises the shared emote event and looks for a bubble at the sender's seat; the other plays an
 * EmotePicture directly.
 */
using Quorzel.Models;

namespace Quorzel.Client.Tests.Games;

public sealed class EmoteBubbleTests : TableStage
{
    readonly SceneObject table;

    public EmoteBubbleTests()
    {
        Resources.Register(typeof(State).Assembly);
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        // The content must be ready before the table is built, since the emotes are loaded from
        // it.
        var known = AddressableHelper.InitializeAsync();
        Host.Until(() => known.IsCompleted, "the content");
        Open("");
        table = Scenes.Place(
            new SceneObject("Table")
            {
                Components = { new Canvas(), new CanvasScaler(), new EmotesManager() },
                Children = { PlayerUI.Seat(0, isPlaying: true), PlayerUI.Seat(1) },
            }
        );
    }

    /// <summary>
    /// Searched anew at each read, so it turns null once the bubble is gone.
    /// </summary>
    SceneObject? Bubble => table.FindDeepChild("EmoteBubble(Clone)");

    [Theory]
    [InlineData("Happy", 101, "Player1")]
    [InlineData("Drum", Me, "Player0Playing")]
    [InlineData("../Unknown", 101, "Player1")] // a placeholder
    [InlineData("Happy", 999, null)] // who has no seat
    public void An_emote_plays_once_at_its_senders_seat(string name, long sender, string? seat)
    {
        SharedEvents.OnEmoteEmit.Raise(new(name, sender));
        Host.Seconds(1);
        Assert.Equal(seat is not null, Bubble != null);
        if (seat is not null)
            Assert.Same(table.Children.Single(one => one.Name == seat), Bubble!.GetInParents<PlayerUI>()!.Object);
        Host.Until(() => Bubble == null, "the end of the emote");
    }

    [Fact]
    public void A_picture_in_a_deck_loads_what_moves_once_and_lets_it_go_when_it_is_left()
    {
        var picture = new EmotePicture(100);
        table.Children.Add(picture);
        picture.Component.Show(new Item { name = "Happy" });
        // Two calls before a frame has passed must still give one SpineEmote, with the still
        // picture hidden meanwhile.
        picture.Component.Play();
        picture.Component.Play();
        Host.Frames(3);
        Assert.Single(picture.Object.GetAllInChildren<SpineEmote>());
        Assert.False(picture.Component.emoteImage.Object.IsActive);
        Host.Until(() => picture.Component.emoteImage.Object.IsActive, "the still picture");

        picture.Component.Play();
        picture.Object.SetActive(false);
        Host.Frames(2);
        Assert.Empty(picture.Object.GetAllInChildren<SpineEmote>(includeInactive: true));
        // ActiveSelf is read because the parent is switched off here, which would make IsActive
        // false whatever the picture's own setting.
        Assert.True(picture.Component.emoteImage.Object.ActiveSelf);
    }
}
