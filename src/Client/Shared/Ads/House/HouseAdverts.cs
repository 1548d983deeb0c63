using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Ads;

/// <summary>The desktop's adverts are the game server's own: pictures that lead to screens of the application. One without any brings none.</summary>
sealed class HouseAdverts : IAdsMediation
{
    /// <summary>By unit; none while it loads.</summary>
    readonly Dictionary<string, HouseAdvert?> units = [];

    /// <summary>How many each unit has had.</summary>
    readonly Dictionary<string, int> taken = [];

    public bool IsInitialized { get; private set; }

    /// <summary>The server knows who asks.</summary>
    public void SetUserId(string id) { }

    public void Initialize(IReadOnlyCollection<string>? units, Action<bool> done)
    {
        IsInitialized = true;
        done(true);
    }

    /// <summary>One in the language of before will not do.</summary>
    public bool IsReady(AdFormat format, string unit) =>
        units.GetValueOrDefault(unit) is { } advert && advert.Language == I18n.CurrentLanguage;

    public void Load(AdFormat format, string unit)
    {
        if (units.TryGetValue(unit, out var known) && (known is null || IsReady(format, unit)))
        {
            if (known is not null)
                Raise(AdEvents.Of(format).Loaded, known.Info);
            return;
        }
        units[unit] = null;
        var language = I18n.CurrentLanguage;
        QuorzelAPI.HTTPRequest(
            new()
            {
                [QuorzelAPI.URL] = "stand_in/adverts",
                [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack(
                    (_, text) => Choose(format, unit, language, Json.TryParse(text, out var answer) ? answer : null).Forget()
                ),
                [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack((HTTPResponse? _) => Fail(format, unit)),
            }
        );
    }

    public void Show(AdFormat format, string unit, string? customData)
    {
        if (!units.Remove(unit, out var advert) || advert is null)
            return;
        var popup = new BasePopup(HouseAdvertPanel.ID)
        {
            TemplatePath = HouseAdvertPanel.Path,
            BackgroundColor = SkiaSharp.SKColors.Transparent,
            CloseBackground = false,
            StaysOnTop = true,
            Parameters = new PopupParams()
                .Set(nameof(HouseAdvertParameters.Advert), advert)
                .Set(nameof(HouseAdvertParameters.Format), format)
                .Set(nameof(HouseAdvertParameters.CustomData), customData),
        };
        if (!PopupsScheduler.Show(popup))
            AdEvents.Of(format).DisplayFailed.Raise(advert.Info, new("AlreadyShowing", "Another advert is on display"));
    }

    /// <summary>One after another, so that players see all of them.</summary>
    async Task Choose(AdFormat format, string unit, string language, JToken? answer)
    {
        if (Json.Read<HouseAdvert[]>(answer?["adverts"]) is not { Length: > 0 } adverts)
        {
            Fail(format, unit);
            return;
        }
        var advert = adverts[taken.GetValueOrDefault(unit) % adverts.Length];
        taken[unit] = taken.GetValueOrDefault(unit) + 1;
        advert.Language = language;
        advert.Info = new(unit, format.ToString()) { NetworkName = "house", CreativeIdentifier = advert.picture ?? "" };
        // One whose picture doesn't come still has its words.
        await ImageLoader.LoadTexture(advert.picture, reCache: true, daysToCache: 3, null);
        units[unit] = advert;
        Raise(AdEvents.Of(format).Loaded, advert.Info);
    }

    void Fail(AdFormat format, string unit)
    {
        units.Remove(unit);
        AdEvents.Of(format).LoadFailed.Raise(unit, new("NoFill", "The server has no advert"));
    }

    static void Raise(Signal<AdInfo> happened, AdInfo info) => Guard.Run(happened.Raise, info);
}

/// <summary>An advert as the game server tells it, in the player's language.</summary>
sealed class HouseAdvert
{
    public string? picture;
    public string? title;
    public string? text;

    /// <summary>A link of ours.</summary>
    public string? url;

    /// <summary>How long it takes to watch.</summary>
    public int seconds;

    [Newtonsoft.Json.JsonIgnore]
    public string Language { get; set; } = "";

    [Newtonsoft.Json.JsonIgnore]
    public AdInfo Info { get; set; } = null!;
}
