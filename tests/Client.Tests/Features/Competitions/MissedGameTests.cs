using Quorzel.LocalServer;
using Quorzel.Models;

namespace Quorzel.Client.Tests.Competitions;

public sealed class MissedGameTests
{
    const string Explanation = "competition_game_missed";

    static Competition? Open => UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition;

    [Theory]
    [InlineData(true, "English")]
    [InlineData(false, "Arabic")]
    public async Task Whoever_comes_too_late_learns_why_he_only_watches_and_goes_back_to_the_competition(bool isNewer, string language)
    {
        await using var server = await LocalServerHost.StartAsync(
            FastServer.Options() with
            {
                Settings = new(FastServer.Settings) { ["competition_new_tree_scene"] = isNewer, ["use_new_routes_management"] = isNewer },
            }
        );
        using var host = new PlayingHost(server, new MemoryDisk(), language: language);
        host.ComeHome();
        OwnCompetition.Found(host, "Vavader");
        CompetitionActions.RequestToJoin(Open!, "tokens", "competition_list", null, callback: null);
        host.Until(CompetitionsHelper.isPlayer, "his place");
        host.Until(() => Open is { state: "running" } && CompetitionActionButtons.FindMyGame(Open) is not null, "the table", 60);
        var table = CompetitionActionButtons.FindMyGame(Open!)!.game_id!.Value;

        // He looks on while his time runs out, and comes once more when the others play.
        foreach (var isOn in new[] { false, true })
        {
            GamesHelper.RedirectToGame(table, recording: false);
            host.Until(() => GameStore.GameID == table && GameStore.IsTableOnScreen(), "the table", 30);
            Assert.Equal(isOn, GameStore.IsMissingGame());
            host.ClickIn(Explanation);
            host.Until(
                () =>
                    OurSceneManager.GetActiveScene() == (isNewer ? "InCompetitionNew" : "InCompetition")
                    && Open is { state: "running" }
                    && !OurSceneManager.loadingScene,
                "the competition",
                30
            );
            Assert.Null(CompetitionActionButtons.FindMyGame(Open!));
        }
        Assert.Contains(Open!.competition_logs!, entry => entry.content == "comp_log_missed" && entry.user?.id == SignedIn.User!.id);
    }
}
