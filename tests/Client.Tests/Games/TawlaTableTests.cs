using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tests;
using Quorzel.LocalServer.Tests.Tables;

namespace Quorzel.Client.Tests.Games;

/// <summary>The games of Tawla by mouse, from home to the summary.</summary>
public sealed class TawlaTableTests : PlayedTable
{
    [Theory]
    [InlineData("Tawla31", "Arabic")]
    [InlineData("TawlaMahboseh", "English")]
    [InlineData("Sheeshbeesh", "Arabic")]
    public void A_game_is_played_by_mouse_to_its_summary_and_another_one_after_it(string game, string language)
    {
        using var host = Start(game, language);
        host.Click("Start");
        Play(host, () => GameStore.InState("after_hands"));
        host.Until(() => Scenes.Find("GameSummaryNew") is not null || Scenes.FindFirst<TawlaSummaryPopup>() is not null, "the end", 30);
        if (Scenes.Find("GameSummaryNew") is null)
            host.Click("Continue");

        host.PlayAgain();
        Play(host, () => GameStore.InState("in_hand") && GameStore.IsMyTurn());
        Assert.Equal(2, Server.Log.Entries.Count(entry => entry.Name == "engine/get_gs_json"));
    }

    [Fact]
    public async Task Whoever_sits_on_the_other_seat_has_the_own_way_before_him()
    {
        using var connection = new TestClient(Server.Address);
        var other = await TableClient.SignIn(connection, "other");
        await other.Enter("create_game_state", Options, "Sheeshbeesh");
        using var host = Start("Sheeshbeesh", "English");
        await other.Do("start");
        await other.Do("set_away");
        host.Until(() => GameStore.InState("in_hand"), "the first throws", 60);
        Assert.Equal(1, GameStore.GetMyIndex());
        Assert.Equal(24, TawlaBoardController.ins.places[1].Index);
        Play(host, () => GameStore.InState("after_hands"));
    }

    [Fact]
    public void A_pawn_let_go_behind_a_popup_stays_where_it_was()
    {
        using var host = Start("Tawla31", "English");
        host.Click("Start");
        host.Until(() => Scenes.Find("Roll") is { IsActive: true }, "the own turn", 60);
        host.Click("Roll");
        host.Until(() => TawlaBoardController.CanMove && GameStore.Read("valid_moves")!.Any(), "a move", 60);
        var (source, before) = (GameStore.Read("valid_moves")!.First!, GameStore.Read("board").ToText());
        host.Press(Cell(source["cell_index"]!));
        host.DragTo(Cell(source["cell_valid_moves"]!.First!["destination"]!));
        host.PressKey(Key.Escape);
        host.Release();
        host.Seconds(2);
        Assert.Equal(before, GameStore.Read("board").ToText());
    }

    static JObject Options => new() { ["game_options"] = new JObject { ["play_timeout"] = 300 } };

    PlayingHost Start(string game, string language)
    {
        var host = new PlayingHost(Server, new MemoryDisk(), small: true, language: language);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame(game);
        OurWebSocket.Instance!.Send("engine", "play_now", [0, game, Options]);
        host.Until(() => GameStore.GetGameModuleName() == game, "the table", 30);
        return host;
    }

    /// <summary>Taps and drags by turns.</summary>
    static void Play(PlayingHost host, Func<bool> until)
    {
        var drags = false;
        while (true)
        {
            host.Until(() => until() || IsAsked, "something to do", 60);
            if (until())
                return;
            if (Scenes.Find("Roll") is { IsActive: true } roll)
            {
                host.Click(roll);
                continue;
            }
            var before = GameStore.Read("last_move").ToText();
            var source = (JObject)GameStore.Read("valid_moves")!.First!;
            Place from = source["cell_index"]!.Type == JTokenType.Integer
                    ? Cell(source["cell_index"]!)
                    : TawlaBoardController.ins.graveyard[0],
                to = Cell(source["cell_valid_moves"]!.First!["destination"]!);
            drags = !drags;
            if (drags)
            {
                host.Press(from);
                host.DragTo(to);
                host.Release();
            }
            else
            {
                host.Click(from);
                host.Click(to);
            }
            host.Until(() => GameStore.Read("last_move").ToText() != before, "the move", 10);
            var moved = TawlaBoardController.ins.pawns[(int)GameStore.Read("last_move.pawn_id")!];
            host.Until(() => !moved.StartMove, "the pawn to arrive", 10);
            if (moved.Object.Find("LastTo") is { } mark)
                Assert.True(mark.Get<SpriteRenderer>()!.SortingOrder < moved.SpriteRenderer.SortingOrder);
        }
    }

    static bool IsAsked =>
        TawlaBoardController.CanMove && GameStore.Read("valid_moves")!.Any() || Scenes.Find("Roll") is { IsActive: true };

    static TawlaCellController Cell(JToken index) => TawlaBoardController.ins.cells[(int)index];
}
