using Quorzel.Models;

namespace Quorzel;

/// <summary>A game that the server promotes.</summary>
public sealed partial class NewGameBar : StarredGame
{
    public required Image BackgroundImage { get; init; }
    public required Image CardGame { get; init; }

    /// <summary>Behind the picture, in the colour of the game.</summary>
    public required Image plate { get; init; }
    public required LocalizedText gameTxt { get; init; }

    public void UpdateBar(GameBanner banner)
    {
        game = banner.game_module ?? "";
        ImageLoader.LoadSpriteToTarget(banner.banner_image, BackgroundImage, picture =>
            (BackgroundImage.Sprite, BackgroundImage.Enabled) = (picture, true)
        );
        gameTxt.Term = "games." + game;
        var look = GameModuleAttribute.All.FirstOrDefault(module => module.Name == game);
        CardGame.Sprite = (look?.Picture).OrNull() ?? FavGameBar.GetGameSprite(game);
        plate.Object.SetActive(look is not null);
        if (look is not null)
            plate.Color = look.Plate;
        UpdateFavoriteDisplay();
    }

    public void GoToGame() => OurSceneManager.GoToGameIndex(game, directToHome: true);
}
