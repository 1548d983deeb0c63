using Quorzel.LocalServer;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Competitions;

/// <summary>What players do in a competition's room, in both of its forms.</summary>
public sealed class CompetitionRoomTests
{
    static Competition? Open => UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_player_joins_and_leaves_and_has_his_fee_back(bool isNewer)
    {
        await using var server = await LocalServerHost.StartAsync(
            FastServer.Usual with
            {
                Settings = new() { ["competition_new_tree_scene"] = isNewer, ["use_new_routes_management"] = isNewer },
            }
        );
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        CompetitionActions.GetCompetitions(null, null);
        host.Until(() => UniduxWrapper.State.GetState<CompetitionState>().Competitions is not null, "the competitions");
        var (wanted, before) = (
            UniduxWrapper
                .State.GetState<CompetitionState>()
                .Competitions!.First(one => one is { entry_fee: 100, state: "organizing", num_rounds: 2, rapid_competition: not true }),
            SignedIn.User!.game_tokens
        );
        DeepLinking.GoTo($"quorzel://competitions/{wanted.id}");
        host.Until(() => Open?.id == wanted.id && !OurSceneManager.loadingScene, "the room");
        Assert.Equal(isNewer ? "InCompetitionNew" : "InCompetition", OurSceneManager.GetActiveScene());
        var bracket = Scenes.FindAll<InCompetitionTablesView>().Single();

        Press("joinRequest");
        host.ClickIn("new_join_competition_popup");
        host.Until(() => CompetitionsHelper.isPlayer(), "the seat");
        Assert.Contains(bracket.tablesObjects.SelectMany(table => table.Seats), seat =>
            seat.name.Object.IsActive && seat.name.Text.EndsWith(SignedIn.User!.login![^4..], StringComparison.Ordinal)
        );
        host.Until(() => SignedIn.User!.game_tokens == before - 100, "the fee");
        host.Until(() => PopupsScheduler.ContainsPopup("comp_playnow_popup"), "that he is in");
        PopupsScheduler.DismissAll();

        Press("leave");
        host.ClickIn("comp_leave_popup");
        host.Until(() => !CompetitionsHelper.isPlayer() && SignedIn.User!.game_tokens == before, "the fee, given back");
        Assert.Same(bracket, Scenes.FindAll<InCompetitionTablesView>().Single());
        host.Seconds(1);
        host.Click("BackArrow");
        host.Until(() => OurSceneManager.GetActiveScene() == "Home" && Open is null, "home");

        void Press(string name)
        {
            host.Until(() => Scenes.Find(name) is { IsActive: true }, name);
            host.Seconds(0.6);
            host.Click(name);
        }
    }

    [Fact]
    public async Task A_table_leads_back_to_its_own_competition_whichever_was_open_when_it_called()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        CompetitionActions.GetCompetitions(null, null);
        host.Until(() => UniduxWrapper.State.GetState<CompetitionState>().Competitions is not null, "the competitions");
        var rooms = UniduxWrapper.State.GetState<CompetitionState>().Competitions!.Where(one => one.rapid_competition != true).ToList();
        CompetitionActions.GoToRoom(rooms[1].id);
        host.Until(() => Open?.id == rooms[1].id && !OurSceneManager.loadingScene, "a room");
        OurWebSocket.Instance!.Send("engine", "play_now", [0, "Vavader", new Newtonsoft.Json.Linq.JObject()]);
        host.Until(() => GameStore.IsTableOnScreen() && !OurSceneManager.loadingScene, "a table", 20);
        GameStore.gs["competition_id"] = rooms[0].id;
        OurSceneManager.GetBack();
        host.Until(() => Open?.id == rooms[0].id && !OurSceneManager.loadingScene, "the table's own room");
    }
}
