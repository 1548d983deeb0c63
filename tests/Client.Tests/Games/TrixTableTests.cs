using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Games;

/// <summary>Trix, and other games of tricks: a kingdom or a hand by mouse, from home to the summary.</summary>
public sealed class TrixTableTests : IAsyncLifetime
{
    readonly SteppedTime time = new();
    LocalServerHost server = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Options(time));

    public async Task DisposeAsync() => await server.DisposeAsync();

    [Theory]
    [InlineData("Trix", "Arabic")]
    [InlineData("TrixComplexPartner", "English")]
    [InlineData("Kasra", "English")]
    [InlineData("Sbeetiya", "Arabic")]
    [InlineData("Batak", "English")]
    [InlineData("Batak", "Arabic")]
    [InlineData("SevenOfDiamondsPartner", "English")]
    [InlineData("SevenOfDiamondsPartner", "Arabic")]
    [InlineData("Estimation", "English")]
    [InlineData("Estimation", "Arabic")]
    public void A_game_is_played_by_mouse_to_its_summary_and_another_one_after_it(string game, string language)
    {
        using var host = new PlayingHost(server, new MemoryDisk(), small: true, language: language);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame(game);
        var player = new VavaderPlayer(host);
        player.SitDown();
        Assert.Equal(game, GameStore.GetGameModuleName());
        host.Click("Start");
        player.Play();

        host.PlayAgain();
        player.Play(() => GameStore.InState("in_hand") && GameStore.IsMyTurn());
        host.Seconds(1);
        Assert.Equal(2, server.Log.Entries.Count(entry => entry.Name == "engine/get_gs_json"));
    }

    [Fact]
    public void The_king_of_hearts_lands_and_then_lies_in_the_trick()
    {
        using var host = new PlayingHost(server, new MemoryDisk(), small: true);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame("Trix");
        var player = new VavaderPlayer(host);
        player.SitDown();
        host.Click("Start");
        player.Play(() => Scenes.FindFirst<TrixKingOfHeartsAnimationController>() is not null);
        var king = CardsController.ins!.allCards.Single(card => card.Value == Trix.KingOfHeartsCardValue);
        Assert.False(king.SpriteRenderer.Enabled);
        host.Seconds(0.5);
        Assert.True(king.SpriteRenderer.Enabled);
        host.Until(() => Scenes.FindFirst<TrixKingOfHeartsAnimationController>() is null, "the flash to go", 10);
    }

    [Fact]
    public void A_reloaded_state_brings_back_each_question_of_Estimation()
    {
        using var host = new PlayingHost(server, new MemoryDisk(), small: true);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame("Estimation");
        var player = new VavaderPlayer(host);
        player.SitDown();
        host.Click("Start");
        var seen = new HashSet<string>();
        while (!GameStore.InState("in_hand"))
        {
            player.Play(() =>
                GameStore.InState("in_hand") || (VavaderPlayer.IsAsked && seen.Add(GameStore.gameModule!.GetCurrentLB(false)))
            );
            if (!GameStore.InState("in_hand"))
                TablePicture.AssertSameAfterReload(host, seen.Last());
        }
        Assert.Superset(new HashSet<string> { "DashCallOrBidPopUp", "EstimationBidPopUp" }, seen);
    }

    [Fact]
    public void A_reloaded_state_gives_the_same_picture_in_every_contract()
    {
        using var host = new PlayingHost(server, new MemoryDisk(), small: true);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame("Trix");
        var player = new VavaderPlayer(host);
        player.SitDown();
        host.Click("Start");
        var seen = new HashSet<string>();
        while (true)
        {
            player.Play(() =>
                !GameStore.InState("after_hands")
                && VavaderPlayer.IsAsked
                && seen.Add($"{GameStore.Read("state")} {GameStore.gameModule!.GetHandName()}")
            );
            if (GameStore.InState("after_hands"))
                break;
            TablePicture.AssertSameAfterReload(host, seen.Last());
        }
        Assert.Contains("in_hand Trix", seen);
        Assert.Contains("in_hand Queens", seen);
    }
}
