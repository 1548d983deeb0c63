/*
 * Checks which emotes a player may use, which ones are at hand, and how long the buttons rest
 * after one is sent. The constructor signs in player 7 with two emotes of their own, and calling
 * SignIn again switches the player within a test.
 */
using Quorzel.Models;

namespace Quorzel.Client.Tests.Emotes;

public sealed class EmoteListTests : IDisposable
{
    readonly ClientHost host = new();

    public EmoteListTests() => SignIn(7, "Cat", "Drum");

    public void Dispose() => host.Dispose();

    static void SignIn(long id, params string[] owned)
    {
        // Versions count up from 3, so Cat has 3 and Drum has 4; an emote of everybody has version
        // 0.
        var user = new User { id = id, emote_items = [.. owned.Select((name, i) => new MiniEmote { name = name, item_version = 3 + i })] };
        user.ListEmotes();
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = user,
                    user_settings = new() { default_emotes_names = ["Happy", "Sad", "Angry", "Joy"] },
                }
            )
        );
    }

    [Fact]
    public void Emotes_are_the_own_ones_and_those_of_everybody()
    {
        Assert.Equal(["Cat", "Drum", "Happy", "Sad", "Angry", "Joy"], EmotesHelper.MyEmotesNames);
        Assert.Equal([4, 0], EmotesHelper.GetEmotesVersions(["Drum", "Happy"]));
    }

    [Fact]
    public void The_emotes_at_hand_are_the_latest_five_of_each_player()
    {
        EmotesHelper.AddToQuickReactEmotes("Cat");
        EmotesHelper.AddToQuickReactEmotes("Sad");
        EmotesHelper.AddToQuickReactEmotes("Drum");
        // Sad was in the list already and keeps its place. Cat and Drum go to the front, and Joy
        // falls out as the sixth.
        Assert.Equal(["Drum", "Cat", "Happy", "Sad", "Angry"], EmotesHelper.QuickReactEmotes);

        SignIn(8, "Cat");
        Assert.Equal(["Happy", "Sad", "Angry", "Joy"], EmotesHelper.QuickReactEmotes);

        // Player 7 no longer owns Cat and Drum, so both drop out of the remembered five, and Joy
        // does not come back to fill the gap.
        SignIn(7);
        Assert.Equal(["Happy", "Sad", "Angry"], EmotesHelper.QuickReactEmotes);
    }

    [Fact]
    public void Buttons_rest_after_an_emote_until_the_last_wait_is_over()
    {
        var told = new List<bool>();
        ChatEventsManager.GetEvent<bool>(ChatEventsManager.EventName.UpdateEmoteInteractable).Add(told.Add);
        EmotesHelper.DisableEmotesForSeconds(1);
        // The second wait starts at 0.5 and ends at 1.5. At 1.3 the first is over but the buttons
        // still rest; at 1.6 they are free, and true has been told just once.
        host.Seconds(0.5);
        EmotesHelper.DisableEmotesForSeconds(1);
        host.Seconds(0.8);
        Assert.True(EmotesHelper.AreEmotesDisabled);
        host.Seconds(0.3);
        Assert.False(EmotesHelper.AreEmotesDisabled);
        Assert.Equal([false, false, true], told);
    }
}
