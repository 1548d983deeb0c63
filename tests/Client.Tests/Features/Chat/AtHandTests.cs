/*
 * Checks the quick phrases and emotes a player keeps for chatting, from the storage helper up to
 * the items popup. The first two tests need only a bare ClientHost and work on stored values and a
 * built page. The last one runs a local server and clicks through the popup, waiting for each
 * element before it goes on.
 */
using Quorzel.LocalServer;
using Quorzel.MyItems;
using Quorzel.Shared.UI.Chat;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Chat;

/// <summary>What a player has at hand at his tables, and how he chooses it.</summary>
public sealed class AtHandTests
{
    /// <summary>
    /// The former phrase is named by its own number, not by its index: 3 swaps out the third entry.
    /// With -1 the new phrase 20 is appended while there is room, as after five, and overwrites the
    /// last one when all nine places are taken.
    /// </summary>
    [Theory]
    [InlineData(9, 3, "1 2 20 4 5 6 7 8 9")]
    [InlineData(9, -1, "1 2 3 4 5 6 7 8 20")]
    [InlineData(5, -1, "1 2 3 4 5 20")]
    public void A_phrase_takes_the_place_of_another_or_an_empty_one(int count, int former, string expected)
    {
        using var host = new ClientHost();
        QuickChatHelper.StoreChatPhrases([.. Enumerable.Range(1, count)]);
        QuickChatHelper.PutPhrase(20, former);
        Assert.Equal(expected, string.Join(' ', QuickChatHelper.FetchChatPhrases()));
    }

    [Fact]
    public void What_is_at_hand_comes_first_in_a_conversation_too()
    {
        using var host = new ClientHost();
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 7 },
                    user_settings = new() { default_emotes_names = ["Happy", "Sad", "Angry"] },
                }
            )
        );
        // As the last run has left it.
        StorageHelper.WriteStorage(StorageHelper.QuickChatEmotesNames, "[\"Angry\"]");
        // Only Angry is stored, so it moves to the front, while Happy and Sad follow in the order
        // of the user's settings.
        Assert.Equal(
            ["Angry", "Happy", "Sad"],
            EmotesPages.Build().GetAllInChildren<EmoteFace>(includeInactive: true).Select(face => face.Object.Parent!.Name)
        );
    }

    [Fact]
    public async Task Emotes_and_phrases_are_chosen_among_the_players_items()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual with { PremiumDays = 0 });
        using var host = new PlayingHost(server, new(), language: "Arabic");
        host.ComeHome();
        MyItemsLBHelper.OpenMyItemsPopup();
        host.Until(() => Scenes.Find("emote") is { IsActive: true }, "the category");
        host.Click("emote");
        host.Until(() => Scenes.Find("Camel")?.GetInChildren<EmoteFace>()!.IsSeen == true, "the emotes");
        host.Click("Camel");
        host.Click("Use");
        host.Until(() => Scenes.Find("Sad") is not null, "the place");
        host.Click("Sad");
        // Camel takes over the exact place of Sad, the second, and the other four stay where they
        // were.
        Assert.Equal(["Happy", "Camel", "SmileWithTeeth", "Angry", "Confused"], QuickChatHelper.FetchActiveChatEmotes());
        host.Until(() => Scenes.Find("Usual")?.FindDeepChild("Sad") is not null, "the former one among the others");

        host.Click("Phrases");
        host.Seconds(0.5);
        host.Click("Phrase15");
        // Without premium days, clicking this phrase brings up the invitation, and no active Use
        // button may be left to choose it with.
        host.Until(() => PopupsScheduler.ContainsPopup("join_quorzel_zorva"), "the invitation");
        Assert.DoesNotContain(Scenes.FindAll<Button>(), static button => button.Name == "Use" && button.Object.IsActive);
    }
}
