namespace Quorzel;

/// <summary>Switches a leaderboard between the whole world and the player's country.</summary>
public sealed class ChangeLeaderboardCountry : Component
{
    static readonly PerRun<Signal<bool>> chosen = new(() => new());

    /// <summary>True for the player's country. Told whenever a leaderboard opens, too.</summary>
    internal static Signal<bool> Chosen => chosen.Value;

    public required SceneObject btn1 { get; init; }
    public required SceneObject btn2 { get; init; }
    public required Label globalText { get; init; }
    public required Label localText { get; init; }
    public required Image globalImg { get; init; }
    public required Image localImg { get; init; }
    public required Image horizLine { get; init; }
    public required Image localHorizLine { get; init; }

    public void ToLocal() => Show(isLocal: true);

    public void ToGlobal() => Show(isLocal: false);

    protected override void WhenEnabled()
    {
        var user = SignedIn.User;
        var name = I18n.CurrentFamilyLanguage() == "ar" ? user?.ar_country : user?.country;
        RunTimeTextFixer.Fix(localText, string.IsNullOrEmpty(name) ? I18n.TFixer("settings.country") : name);
        if (
            user?.country_code is { Length: > 0 } country
            && UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts is { } constants
        )
            ImageLoader.LoadSpriteToTarget(constants.GetCountryFlag(country), localImg);
        Bind(btn1, ToGlobal);
        Bind(btn2, ToLocal);
        ToGlobal();
    }

    static void Bind(SceneObject button, Action action)
    {
        button.Get<Button>()!.Clicked.RemoveAll();
        button.Get<Button>()!.Clicked.AddListener(action);
    }

    void Show(bool isLocal)
    {
        Chosen.Raise(isLocal);
        var (global, local) = isLocal ? (DesignConsts.WHITE, DesignConsts.GOLD) : (DesignConsts.GOLD, DesignConsts.WHITE);
        (globalText.Color, globalImg.Color, localText.Color) = (global, global, local);
        horizLine.Color = isLocal ? DesignConsts.TRANSPARENT : DesignConsts.GOLD;
        localHorizLine.Color = isLocal ? DesignConsts.GOLD : DesignConsts.TRANSPARENT;
    }
}
