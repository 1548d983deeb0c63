using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>A tile in the row of favourites.</summary>
public sealed class FavGameBar : StarredGame
{
    public const float Width = 184,
        Height = 222;
    const float IconSize = 132,
        StarSize = 96,
        StarGround = 56,
        StarIcon = 32;

    /// <summary>Its name has changed since; a list may still have the old one.</summary>
    const string Retired = "HandDavovPartner";

    public required Image gameCard { get; init; }
    public required LocalizedText localizeComponent { get; init; }

    public static Sprite? GetGameSprite(string name) => Resources.Load<Sprite>("SquareGameIcons/" + name);

    public void UpdateBar(string gameName)
    {
        game = gameName;
        localizeComponent.Term = (GamesHelper.shortcutsGamesName.Contains(gameName) ? "games.shortcuts." : "games.") + gameName;
        gameCard.Sprite = GetGameSprite(gameName);
        UpdateFavoriteDisplay();
    }

    public void GoToGame() => OurSceneManager.GoToGameIndex(game, directToHome: true);

    protected override void WhenStarted()
    {
        if (Favourites.Contains(Retired))
            UpdateFavorites(Retired);
    }

    internal static SceneObject Build() => new Tile().Object;

    sealed class Tile : PressableObject
    {
        public Tile()
            : base("Favourite", Theme.Panel, FavGameBar.Height)
        {
            var icon = new Image { TakesRays = false };
            var name = new LocalizedText();
            var label = Theme.Body2_Bold.Label(Theme.Ivory);
            label.Wraps = false;
            label.LargestSize = label.FontSize;
            var star = new StarButton(StarSize, StarIcon);
            var tile = new FavGameBar
            {
                gameCard = icon,
                localizeComponent = name,
                switchFavoriteButton = star.Button,
                emptyStar = star.Empty,
                filledStar = star.Filled,
            };
            Radius = Theme.Radius.Panel;
            Width = FavGameBar.Width;
            Clicked.Add(tile.GoToGame);
            Components.Add(
                new VerticalGroup
                {
                    Padding = new(Theme.Space.Step, Theme.Space.Step, 20, 0),
                    Spacing = 12,
                    Alignment = Alignment.UpperCenter,
                }
            );
            Components.Add(new ReadingSpace { TurnsTexts = false });
            Components.Add(tile);
            Children.Add(new Artwork("Icon", icon, IconSize));
            Children.Add(
                new Words("Name", label)
                {
                    Component = name,
                    Components =
                    {
                        new LayoutElement { MinWidth = 0, PreferredWidth = FavGameBar.Width - 2 * Theme.Space.Step },
                    },
                }
            );
            star.Components.Add(new LayoutElement { IgnoresLayout = true });
            star.Transform.AnchorMin = star.Transform.AnchorMax = Vector2.One;
            star.Transform.AnchoredPosition = new(-StarGround / 2 + 4);
            var ground = new SceneObject("Ground")
            {
                Transform = { Size = new(StarGround) },
                Components =
                {
                    new RoundedImage
                    {
                        Color = Theme.Night,
                        Radius = Corners.Pill,
                        TakesRays = false,
                    },
                },
            };
            star.Children.Add(ground);
            ground.SetAsFirstSibling();
            Children.Add(star);
        }
    }
}
