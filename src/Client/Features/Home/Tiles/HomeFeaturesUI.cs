namespace Quorzel.Home;

/// <summary>The row of features that open as the player gets on.</summary>
sealed class HomeFeaturesUI : Component
{
    public required FeatureInfo[] features { get; init; }

    protected override void WhenStarted()
    {
        foreach (var feature in features)
            feature.LockedIcon.Get<Button>()!.Clicked.AddListener(feature.TellLevel);
        UniduxWrapper.Subscribe(this, [SettingsReducer.name, SocialGiftingReducer.name], _ => Refresh());
    }

    void Refresh()
    {
        if (SignedIn.Settings is not { } settings)
            return;
        foreach (var feature in features)
            feature.Refresh(settings);
        Object.SetActive(features.Any(feature => feature.Container.ActiveSelf));
    }
}
