namespace Quorzel.Client.Tests.GamesCatalogue;

public class GamesSearchTests
{
    /// <summary>In Arabic, in Latin letters, and in Arabic as it is typed with digits.</summary>
    [Theory]
    [InlineData("شطرنج", "Chess")]
    [InlineData("shatranj", "Chess")]
    [InlineData("دامة", "Dama")]
    [InlineData("checkers", "Dama")]
    [InlineData("ma7boseh", "TawlaMahboseh")]
    [InlineData("6awla 31", "Tawla31")]
    [InlineData("٦١", "Omani61")]
    [InlineData("6arneeb", "Vavader")]
    [InlineData("كون كان", "Concan")]
    [InlineData("snakes", "SnakesAndLadders")]
    public void A_game_is_found_by_any_of_its_names(string typed, string game)
    {
        using var host = new ClientHost();
        var engine = new GamesSearchEngine();
        engine.Initialize();
        Assert.Equal(game, engine.SearchGames(typed)[0].ID);
    }

    [Fact]
    public void Every_name_leads_to_its_game()
    {
        const int seenAtOnce = 6;
        using var host = new ClientHost();
        var engine = new GamesSearchEngine();
        engine.Initialize();
        var names = GameStore
            .GetGamesKeys()
            .SelectMany(game => GamesDataBuilder.ExtractGameNames(game).Where(name => name != "").Select(name => (Game: game, Name: name)))
            .ToList();
        Assert.True(names.Count > 300);
        Assert.DoesNotContain(names, entry => !engine.SearchGames(entry.Name).Take(seenAtOnce).Any(found => found.ID == entry.Game));
    }

    [Fact]
    public void The_players_language_comes_before_the_others()
    {
        using var host = new ClientHost();
        I18n.ImportCSV(
            "Key,Type,Desc,English [en],French [fr],Arabic [ar]\ngames.Chess,Text,,Chess,Échecs,شطرنج\ngames.Chess.alias,Text,,a||b,c,\n"
        );
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, "French");
        I18n.ImportCSV("Key,Type,Desc,French [fr]\n", SheetUpdate.Merge);
        Assert.Equal(["Échecs", "Chess", "شطرنج", "c", "a", "", "b"], GamesDataBuilder.ExtractGameNames("Chess").Take(7));
        Assert.Empty(GamesDataBuilder.ExtractGameNames("NoGame"));
    }
}
