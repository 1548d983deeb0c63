using SkiaSharp;
using Utilities.Patterns;

namespace Quorzel.Home;

/// <summary>Shows home's game as a card. Others ask it how a game looks.</summary>
public sealed partial class HomeGameCardManager : Singleton<HomeGameCardManager>
{
    /// <summary>Pictures whose names hold those of their games, separated by "_".</summary>
    public required Sprite[] gameIcons { get; set; }

    /// <summary>In the order of <see cref="gameIcons"/>.</summary>
    public required SKColor[] iconColors { get; set; }

    public required Image banner { get; init; }
    public required Image icon { get; init; }
    public required SceneObject betaFlag { get; init; }
    public required LocalizedText GameName { get; init; }
    /// <summary>Around the name, which may be turned round itself.</summary>
    public required Transform nameHolder { get; init; }
    public required LocalizedText players { get; init; }

    string? shown;

    /// <summary>Finds parts of names, too: "Hand" may be any of several games.</summary>
    public Sprite? GetGameIconByName(string gameName) => Find(gameName) is var at and >= 0 ? gameIcons[at] : null;

    public SKColor GetGameColorByName(string gameName) => Find(gameName) is var at and >= 0 ? iconColors[at] : SKColors.White;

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
        var at = Array.FindLastIndex(gameIcons, picture => picture.Name.Split('_').Contains(game));
        if (at < 0)
            return;
        icon.Sprite = gameIcons[at];
        banner.Color = iconColors[at];
    }

    int Find(string gameName) => Array.FindIndex(gameIcons, picture => picture.Name.Split('_').Any(part => part.Contains(gameName, StringComparison.Ordinal)));
}
