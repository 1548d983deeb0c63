namespace Quorzel;

/// <summary>The floor below a table. Competitions may have one of their own.</summary>
public sealed class GameBackgroundLoader : Component
{
    string _backgroundSpritePath = "";

    /// <summary>That of the same object, unless it is set.</summary>
    public SpriteRenderer? backgroundRenderer { get; set; }

    /// <summary>The name of another than the usual one.</summary>
    public string customBackgroundPath { get; set; } = "";

    public ResizeBackground? resize { get; set; }

    /// <summary>Loads that one as soon as the table is there.</summary>
    public bool autoLoad { get; set; } = true;

    /// <summary>For every table.</summary>
    public static SceneObject Build()
    {
        var resize = new ResizeBackground { changeFromOtherScript = true };
        var background = new SceneObject("Background")
        {
            Components =
            {
                new SpriteRenderer { SortingLayer = SortingLayer.Background },
                resize,
                new GameBackgroundLoader { resize = resize },
            },
        };
        background.Transform.Fill();
        return background;
    }

    public void LoadBackgroundFromPath(string path) => LoadBackground(path);

    /// <param name="backgroundPath">Empty for the usual one.</param>
    public void LoadBackground(string backgroundPath)
    {
        var name =
            SignedIn.Settings is { competitions_game_background: true } && GameStore.IsCompetition() ? "CompBackground"
            : backgroundPath != "" ? backgroundPath
            : "GameBackground";
        var before = _backgroundSpritePath;
        _backgroundSpritePath = $"Backgrounds/{name}.png";
        backgroundRenderer!.Sprite = AddressablesSpriteLoader.LoadSpriteSync(_backgroundSpritePath);
        Release(before);
        if (backgroundRenderer.Sprite == null)
            _backgroundSpritePath = "";
        Fit();
    }

    protected override void WhenStarted()
    {
        backgroundRenderer = backgroundRenderer.OrNull() ?? Object.Get<SpriteRenderer>();
        if (backgroundRenderer == null)
            return;
        // The festive floor has lanterns, which it would cover.
        if (autoLoad && StartScene.Current?.Lanterns.ActiveSelf != true)
            LoadBackground(customBackgroundPath);
        Transform.LocalPosition = default;
    }

    /// <summary>The camera follows the window too, maybe after this.</summary>
    protected override void WhenResized() => CallLater(Fit, 0);

    protected override void WhenDestroyed() => Release(_backgroundSpritePath);

    void Fit() => resize.OrNull()?.ChangeFromOut();

    static void Release(string path)
    {
        if (path != "")
            AddressablesSpriteLoader.ReleaseSprite(AddressablesSpriteLoader.SPRITE_PATH + path);
    }
}
