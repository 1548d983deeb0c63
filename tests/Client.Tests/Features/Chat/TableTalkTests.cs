/*
 * Seats a whole client and a bare TableClient at one table and checks that phrases, emotes and
 * texts appear once, at the seat of the one who spoke. The other player creates the game, the
 * client joins it, and Talk runs twice: during play and again over the summary. Talk tries both
 * directions, first from the client's buttons to the other's connection, then from that connection
 * to bubbles in the client's scene. Waiting goes through the host, so that the client's engine
 * keeps running meanwhile.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Games;
using Quorzel.LocalServer.Tests;
using Quorzel.LocalServer.Tests.Tables;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Chat;

/// <summary>Two players at one table: a whole client, and somebody else who speaks to the same server.</summary>
public sealed class TableTalkTests : PlayedTable
{
    [Fact]
    public async Task What_players_say_is_seen_once_at_their_seats_while_they_play_and_at_the_end()
    {
        using var connection = new TestClient(Server.Address);
        var other = await TableClient.SignIn(connection, "other");
        await other.Enter(
            "create_game_state",
            new JObject
            {
                ["free_chat"] = true,
                ["game_options"] = new JObject { ["play_timeout"] = 300, ["final_score"] = 7 },
            }
        );
        using var host = new PlayingHost(Server, new MemoryDisk(), small: true, language: "English");
        host.ComeHome();
        GamesHelper.RedirectToGame(other.GameId, recording: false);
        host.Until(() => Scenes.Find("Vavader") is not null, "the table", 30);
        // The seat is asked for once the table stands, and the other starts the game only when the
        // client has its seat; each wait guards the step after it.
        OurWebSocket.Instance!.Send("engine", "join_game", [other.GameId, "", 2]);
        host.Until(GameStore.IAmPlaying, "a seat", 30);
        host.Await(other.Do("start"));
        host.Until(() => GameStore.InState("hand_more"), "the game", 30);

        // The hint at the button is gone with the first press.
        ChatEventsManager.GetEvent<bool>(ChatEventsManager.EventName.UpdateEmoteInteractable).Raise(true);
        // The hint is fetched before the press, so that the same object can be examined once it is
        // hidden.
        var hint = Scenes.Find("QuickReactHint")!;
        host.Click("QuickGameChatController");
        Assert.False(hint.IsActive);
        PopupsScheduler.DismissAll();
        host.Until(PopupsScheduler.IsListEmpty, "the table alone");

        Talk(host, connection, other);
        // What came meanwhile is lost on him.
        var state = other.Open(other.GameId);
        host.Until(() => state.IsCompletedSuccessfully, "the other's table", 30);
        // The other's play is started but not awaited here, because each side needs the moves of
        // the other; waiting for its end before the client plays would hang.
        var end = other.PlayToTheEnd();
        new VavaderPlayer(host).Play();
        host.Until(() => end.IsCompleted, "the other's end", 30);
        host.Until(() => Scenes.FindWithTag("SummaryPlayer2") is not null, "the summary", 30);
        Talk(host, connection, other);
    }

    static void Talk(PlayingHost host, TestClient connection, TableClient other)
    {
        // The seat references are worked out on each call, so the second one uses what the helper
        // gives while the summary is shown.
        var (mine, others) = (
            QuickChatHelper.ResolveSeatReference(GameStore.GetMyIndex()),
            QuickChatHelper.ResolveSeatReference(other.Seat)
        );
        host.Until(() => !EmotesHelper.AreEmotesDisabled, "the end of the rest", 10);
        host.Click("QuickGameChatController");
        host.Click("Phrase3");
        AssertSaid<ActionBubble>(mine, "Thank you");
        Assert.Equal(3, (int)host.Await(connection.Receive("quickChat"), "the phrase", 30)[1]["phrase_id"]!);

        // The phrase just sent may leave emotes disabled for a while, and the next one can be sent
        // only after that.
        host.Until(() => !EmotesHelper.AreEmotesDisabled, "the end of the rest", 10);
        // Press holds the button down, which brings up the quick panel; the emote is chosen by
        // dragging to it and letting go. Index 1 is used for the strip and for QuickReactEmotes,
        // so both must keep the same order.
        host.Press("QuickGameChatController");
        host.Until(() => Scenes.FindFirst<QuickReactPanel>() is not null, "the emotes at hand");
        host.Seconds(0.3);
        host.DragTo(Scenes.FindFirst<QuickReactPanel>()!.Strip.Children[1]);
        host.Seconds(0.3);
        host.Release();
        AssertSaid<EmoteBubble>(mine);
        Assert.Equal(
            EmotesHelper.QuickReactEmotes[1],
            (string?)host.Await(connection.Receive("playEmote"), "the emote", 30)[1]["emote_name"]
        );
        // Holding the button must not open the popup as well.
        Assert.False(PopupsScheduler.ContainsPopup("quick_chat"));

        host.Await(Say("game-quick-chat", "5"));
        AssertSaid<ActionBubble>(others, "Congrats!");
        host.Await(
            Say(
                "game-emote",
                new JObject
                {
                    ["emote_data"] = new JObject { ["emote_name"] = "Happy", ["emote_version"] = 0 },
                }
            )
        );
        AssertSaid<EmoteBubble>(others);
        host.Await(Say("text", "Hello"));
        AssertSaid<ActionBubble>(others, "Hello");

        // The content's shape depends on the kind: "5" for a phrase, an object with emote_data for
        // an emote, the bare words for a text.
        Task Say(string kind, JToken content) =>
            connection.Call(
                "symposium",
                "send_message",
                new JObject
                {
                    ["channel_id"] = $"g_{other.GameId}",
                    ["content"] = content,
                    ["content_type"] = kind,
                    ["pseudo_message_id"] = Guid.NewGuid().ToString(),
                }
            );

        // An empty text accepts any bubble of type T, which is how emotes are checked.
        void AssertSaid<T>(string seat, string text = "")
            where T : Component
        {
            // Bids are heard, too.
            IEnumerable<T> Said() =>
                Scenes.FindAll<T>().Where(bubble => text == "" || bubble.Object.GetInChildren<RichLabel>()?.Text == text);
            host.Until(() => Said().Any(), "a bubble", 30);
            // The bubbles are looked up again here, so a message shown twice fails, as does one at
            // the wrong seat. The wait that follows lets the bubble vanish; otherwise the client's
            // emote could be counted with the other's, since neither is told apart by text.
            Assert.True(Assert.Single(Said()).Object.IsChildOf(Scenes.FindWithTag(seat)!));
            host.Until(() => !Said().Any(), "its end", 30);
        }
    }
}
