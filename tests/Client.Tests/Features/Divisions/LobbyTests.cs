/*
 * Walks through the divisions lobby as a player on a local server: the levels, the ranking with
 * its filters, the list of games and the pinning of titles. Most tests begin with `Enter`, which
 * leaves the lobby uncovered and ready for clicks; the others start from home. Failures and delays
 * are planned through `Server.Control` before the click that sends the request, and the tests then
 * check where the player ends up.
 */
using Quorzel.Divisions;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Divisions;

using DivisionLobby = Quorzel.Divisions.Lobby;

/// <summary>A player of the stand-in server looks around in a division.</summary>
public sealed class LobbyTests : PlayerAtHome
{
    /// <summary>
    /// The explanation opens over the lobby and has to be closed before anything beneath is used.
    /// The cover, `foreground`, goes when the levels are there, so its absence is the sign that the
    /// lobby is ready.
    /// </summary>
    void Enter()
    {
        Host.Frames();
        Host.Click("Division");
        Host.Until(() => PopupsScheduler.QueueContainsPopup("divisions_info"), "the explanation");
        Host.Click("CloseButton");
        Host.Until(() => !Scenes.FindFirst<DivisionLobby>()!.foreground.ActiveSelf, "the levels");
    }

    [Fact]
    public void From_home_one_comes_to_the_levels_the_ranking_and_the_division_of_another_game()
    {
        Enter();
        Host.Click("ToLevel");
        Host.Click("Games");
        Host.Until(() => Scenes.Find("Game") != null, "the games");
        // The second entry is another game; the first, which the next test picks, is the one
        // already on display.
        Host.Click(Scenes.FindFirst<DivisionsGamesList>()!.allGamesPanel.Children[1]);
        Host.Until(
            () => Scenes.FindFirst<DivisionLobby>()!.title.Object.Get<Label>()!.Text.Contains("Baloot", StringComparison.Ordinal),
            "the other division"
        );
        // The choice reaches beyond the lobby: home changes its current game too.
        Assert.Equal("Baloot", Quorzel.Home.HomeHub.GetCurrentGame());
        Assert.Contains("Baloot", Scenes.FindFirst<LobbyLeaderboard>()!.headerTitle.Object.Get<Label>()!.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void The_game_on_display_can_be_chosen_again()
    {
        Enter();
        Host.Click("Games");
        Host.Until(() => Scenes.Find("Game") != null, "the games");
        Host.Seconds(0.5);
        Host.Click(Scenes.FindFirst<DivisionsGamesList>()!.allGamesPanel.Children[0]);
        // The title stays the same here, so the end is known by the list being gone and the levels
        // being uncovered.
        Host.Until(
            () => Scenes.FindFirst<DivisionsGamesList>() == null && !Scenes.FindFirst<DivisionLobby>()!.foreground.ActiveSelf,
            "the same levels"
        );
    }

    [Fact]
    public void Nobody_is_held_by_levels_that_do_not_come_nor_taken_back_once_elsewhere()
    {
        Host.Frames();
        // With no answer the cover would stay, so the way back from it must work while the request
        // is still open.
        Server.Control.NeverAnswer("divisions");
        Host.Click("Division");
        Host.Click("BackFromCover");
        Host.Until(() => OurSceneManager.GetActiveScene() == "Home" && !OurSceneManager.loadingScene, "home");

        // The answer fails a second late, which leaves time to go to the settings before it
        // arrives.
        Server.Control.Plan(new("divisions") { Late = TimeSpan.FromSeconds(1), Status = 500 });
        Host.Click("Division");
        Host.Until(() => OurSceneManager.GetActiveScene() == "DivisionsLobby" && !OurSceneManager.loadingScene, "the cover");
        OurSceneManager.GoToScene("Settings");
        Host.Until(() => Server.Log.Entries.Any(entry => entry is { Name: "GET divisions", Status: 500 }), "the failure");
        // Nothing is expected to happen, so the late failure gets a second in which it could
        // wrongly move the player.
        Host.Seconds(1);
        Assert.Equal("Settings", OurSceneManager.GetActiveScene());
    }

    [Fact]
    public void A_failed_filter_goes_back_and_another_can_be_chosen()
    {
        Enter();
        var ranking = Scenes.FindFirst<LobbyLeaderboard>()!;
        Host.Click("ToLevel");
        // Planned before the click, since the click sends the request.
        Server.Control.Fail("divisions/leaderboard", 500, """{"error": {"msg": "No"}}""");
        Host.Click("country");
        Host.Until(() => PopupsScheduler.ContainsPopup("api_backend_custom_error"), "the bad news");
        // The failed choice is undone rather than left at "country".
        Assert.Equal("", ranking.GetFilterValue());
        PopupsScheduler.DismissAll();
        Host.Click("friends");
        // Only active rows count, as the list may keep hidden ones among its children.
        Host.Until(() => ranking.currentSeason.Object.Children.Count(row => row.ActiveSelf) == 9, "eight friends and the player");
    }

    [Fact]
    public void A_title_is_pinned_once_the_server_has_agreed()
    {
        Host.Frames();
        // Filled by the callback alone, so the title told to the caller and the one in the profile
        // are checked separately.
        var pinned = "";
        DivisionsActions.LoadProfile(SignedIn.User!.id, title => pinned = title.game_module);
        Host.Until(() => Scenes.FindFirst<DivisionsProfileBox>() != null, "the titles");
        Host.Seconds(1);
        // `Single` throws unless exactly one card is for Vavader.
        Host.Click(Scenes.FindAll<DivisionsProfileBox>().Single(box => box.gameModule == "Vavader").pinButton.Object);
        Host.Until(() => pinned == "Vavader", "the title");
        Host.Until(() => SignedIn.User!.division_title?.game_module == "Vavader", "the profile");
    }
}
