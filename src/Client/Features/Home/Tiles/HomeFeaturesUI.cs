namespace Quorzel.Home;

/// <summary>The row of features that open as the player gets on. It scrolls once there are more than have room.</summary>
sealed class HomeFeaturesUI : Component
{
    const int MostAtRest = 5;

    public required SceneObject row { get; init; }

    /// <summary>Holds the tiles, and has the row's width as long as nothing scrolls.</summary>
    public required ScrollView strip { get; init; }
    public FeatureInfo[] features { get; set; } = [];

    public void Refresh()
    {
        foreach (var feature in features)
            feature.Refresh();
        var shown = features.Count(feature => feature.Container.ActiveSelf);
        row.SetActive(shown > 0);
        strip.Horizontal = shown > MostAtRest;
        strip.Content!.AnchorMax = new(strip.Horizontal ? shown / HomeScreen.TilesInSight : 1, 1);
        if (!strip.Horizontal)
            strip.Content.AnchoredPosition = default;
    }

    protected override void WhenStarted()
    {
        foreach (var feature in features)
            feature.LockedIcon.Get<Button>()!.Clicked.AddListener(feature.TellLevel);
        Refresh();
        SettingsReducer.On(this, _ => Refresh());
    }
}
