using Quorzel.Interface;

namespace Quorzel;

/// <summary>The levels of an event along a road through the desert. The part that the player has walked is lit.</summary>
sealed class GameEventLevelsController : Component
{
    const float TileWidth = 2 * GameEventLevelController.Distance,
        TileHeight = 140;
    const double Walking = 0.6;

    readonly List<GameEventLevelController> levels = [];

    public required RoadView Road { get; init; }
    public required SceneObject Way { get; init; }

    /// <summary>The part behind the player.</summary>
    public required SceneObject Walked { get; init; }

    /// <summary>Where the levels stand, above the way.</summary>
    public required SceneObject levelsParent { get; init; }
    public required PlayerPicture Player { get; init; }

    /// <summary>The level that the road is centred on, from 1.</summary>
    public int CurrentLevel { get; private set; } = 1;

    public int GetCountOfLevels() => levels.Count;

    public static SceneObject Build()
    {
        var road = RoadView.Build(Ground());
        var (way, walked, levels, player) = (Path("Way"), Path("Walked"), new SceneObject("Stars"), new PlayerPicture(96));
        levels.Transform.Fill();
        (player.Transform.AnchorMin, player.Transform.AnchorMax) = (new(0, 0.36f), new(0, 0.36f));
        var view = road.Get<RoadView>()!;
        foreach (var part in (ReadOnlySpan<SceneObject>)[way, walked, levels, player])
            view.Content.Children.Add(part);
        road.Components.Add(
            new GameEventLevelsController
            {
                Road = view,
                Way = way,
                Walked = walked,
                levelsParent = levels,
                Player = player,
            }
        );
        return road;
    }

    /// <param name="wonLevels">Shown as won.</param>
    /// <param name="preview">Tells what a level brings.</param>
    public void RenderLevels(int wonLevels, int countOfLevels, Action<int> preview, Action whenThere)
    {
        levelsParent.DestroyChildrenNow();
        Way.DestroyChildrenNow();
        Walked.DestroyChildrenNow();
        levels.Clear();
        CurrentLevel = wonLevels >= countOfLevels ? 1 : wonLevels + 1;
        for (var n = 1; n <= countOfLevels; n++)
        {
            var level = GameEventLevelController.Build(n, isLast: n == countOfLevels, preview);
            levelsParent.Children.Add(level);
            levels.Add(level.Get<GameEventLevelController>()!);
            levels[^1]
                .InitLevel(
                    n <= wonLevels ? LevelState.Won
                    : n == wonLevels + 1 ? LevelState.Own
                    : LevelState.Locked
                );
        }
        var length = (countOfLevels - 1) * GameEventLevelController.Distance;
        for (var tile = 0; tile * TileWidth < length; tile++)
        {
            Way.Children.Add(Tile("desert-way", tile));
            Walked.Children.Add(Tile("desert-way-done", tile));
        }
        Way.Transform.SizeDelta = new(length, TileHeight);
        Walked.Transform.SizeDelta = new(WalkedTo(wonLevels + 1), TileHeight);
        Road.SetLevels(countOfLevels * GameEventLevelController.Distance, levels.Select(level => level.Object), CurrentLevel - 1);
        ShowPlayer(wonLevels < countOfLevels);
        // The road has its width after the next layout.
        CallLater(() => Road.MoveTo(CurrentLevel - 1, glides: false, whenThere), 0.1);
    }

    public void MoveToCurrent(Action? then = null) => Road.MoveTo(CurrentLevel - 1, glides: true, then);

    /// <summary>Turns a level green and leads on to the next.</summary>
    /// <param name="index">From 0.</param>
    /// <param name="whenOver">Told after the last one.</param>
    public void RenderCompleteLevel(int index, Action whenOver)
    {
        if (index < 0 || index >= levels.Count)
            return;
        levels[index]
            .Complete(() =>
            {
                if (index + 1 == levels.Count)
                {
                    SoundManager.PlaySound("GameEvent/completed_event");
                    ShowPlayer(false);
                    whenOver();
                    return;
                }
                CurrentLevel = index + 2;
                Walked.Transform.SizeDeltaTo(new(WalkedTo(CurrentLevel), TileHeight), Walking).Ease(Ease.OutCubic);
                Player.Transform.AnchoredMoveTo(PlayerAt(CurrentLevel), Walking).Ease(Ease.InOutSine);
                Road.MoveTo(index + 1, glides: true, levels[index + 1].OpenNewLevel);
            });
    }

    float WalkedTo(int level) => (Math.Min(level, levels.Count) - 1) * GameEventLevelController.Distance;

    void ShowPlayer(bool isOnTheWay)
    {
        Player.Object.SetActive(isOnTheWay);
        Player.Transform.AnchoredPosition = PlayerAt(CurrentLevel);
        if (SignedIn.User is { } user)
            Player.Component.SetUser(user);
    }

    /// <summary>Below the level, whose prizes stand above it.</summary>
    static System.Numerics.Vector2 PlayerAt(int level) =>
        new((level - 0.5f) * GameEventLevelController.Distance, (level % 2 == 0 ? 1 : -1) * GameEventLevelController.Rise - 168);

    static SceneObject Path(string name) =>
        new(name)
        {
            Transform =
            {
                AnchorMin = new(0, 0.36f),
                AnchorMax = new(0, 0.36f),
                Pivot = new(0, 0.5f),
                AnchoredPosition = new(GameEventLevelController.Distance / 2, 0),
            },
            Components = { new RectangleMask { Padding = new(0, -10) } },
        };

    static SceneObject Tile(string picture, int place) =>
        new Artwork("Roads/" + picture, TileWidth, TileHeight, name: "Tile")
        {
            Transform =
            {
                AnchorMin = new(0, 0.5f),
                AnchorMax = new(0, 0.5f),
                Pivot = new(0, 0.5f),
                AnchoredPosition = new(place * TileWidth, 0),
            },
        };

    /// <summary>The lower part of the picture is always in sight. On a tall canvas there is more sky above it.</summary>
    static SceneObject Ground()
    {
        var sky = new SceneObject("Ground")
        {
            Components =
            {
                new Image { Color = new(0xFF1B1638), TakesRays = false },
            },
            Children =
            {
                new SceneObject("Desert")
                {
                    Transform =
                    {
                        AnchorMin = new(0, 0),
                        AnchorMax = new(1, 0),
                        Pivot = new(0.5f, 0),
                        SizeDelta = new(0, 1256),
                    },
                    Components =
                    {
                        new Image { Sprite = Resources.Load<Sprite>("Roads/desert"), TakesRays = false },
                    },
                },
            },
        };
        sky.Transform.Fill();
        return sky;
    }
}
