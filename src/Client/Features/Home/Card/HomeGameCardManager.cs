using SkiaSharp;
using Utilities.Patterns;

namespace Quorzel.Home;

/// <summary>Shows home's game as a card. Others ask it how a game looks.</summary>
public sealed partial class HomeGameCardManager : Singleton<HomeGameCardManager>
{
    public required Image banner { get; init; }
    public required Image icon { get; init; }
    public required SceneObject betaFlag { get; init; }
    public required LocalizedText GameName { get; init; }

    /// <summary>Around the name, which may be turned round itself.</summary>
    public required Transform nameHolder { get; init; }
    public required LocalizedText players { get; init; }
    public required SceneObject tutorial { get; init; }

    string? shown;

    /// <summary>Finds parts of names, too: "Hand" may be any of several games.</summary>
    public static Sprite? GetGameIconByName(string gameName) => Find(gameName)?.Picture;

    public static SKColor GetGameColorByName(string gameName) => Find(gameName)?.Plate ?? SKColors.White;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (Instance == this)
            HomeHub.Register(OnGameChanged, callAfterRegister: true);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        HomeHub.UnRegister(OnGameChanged);
    }

    void OnGameChanged(string game)
    {
        var isAnother = shown is not null && shown != game;
        shown = game;
        RenderCurrentGame(game);
        if (isAnother)
            AnimateGameCard();
    }

    void RenderCurrentGame(string game)
    {
        betaFlag.SetActive(SignedIn.User?.beta_games?.Contains(game) == true);
        GameName.Term = "games." + game;
        players.Term = $"games.{game}.players";
        players.Object.SetActive(I18n.TermExists(players.Term));
        tutorial.SetActive(GameStore.GetGame(game)?.Tutorial is not null);
        var look = GameModuleAttribute.All.FirstOrDefault(module => module.Name == game);
        icon.Sprite = look?.Picture;
        icon.Enabled = icon.Sprite != null;
        if (look is not null)
            banner.Color = look.Plate;
    }

    static void ShowTutorial() => GameStore.GetGame(HomeHub.GetCurrentGame() ?? "")?.Tutorial?.Invoke();

    static GameModuleAttribute? Find(string gameName) =>
        GameModuleAttribute.All.FirstOrDefault(module => module.Name.Contains(gameName, StringComparison.Ordinal));
}
