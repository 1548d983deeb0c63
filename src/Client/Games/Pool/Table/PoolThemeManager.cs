/*
 * Dresses the pool table in the theme found in the game state: a background colour, a highlight
 * colour and a table picture loaded from a remote address. Change and the theme event both lead to
 * OnThemeChange, which sets the colours at once and leaves the picture to ShowTable. A remote
 * picture arrives later, so Load checks that it is still wanted before it is shown. The highlight
 * colour is static for others to read, and is put back when the component goes.
 */
using Quorzel.NewEdge.GameState;
using SkiaSharp;

namespace Quorzel.Games.Pool;

/// <summary>The cloth and the colours that a competition may bring along.</summary>
sealed class PoolThemeManager : EngineStateBehaviour
{
    const string defaultTableAddress = "nil";

    static readonly SKColor defaultHighlightsColor = new(0xFF00FF42);

    static readonly PerRun<SKColor> highlights = new(() => defaultHighlightsColor);

    /// <summary>
    /// The table asked for last; a load that finishes compares its own address with this one. Empty
    /// means that none was asked for.
    /// </summary>
    string tableSpriteAddressToLoad = "";

    public static SKColor HightlightsColor
    {
        get => highlights.Value;
        private set => highlights.Value = value;
    }

    public required SpriteRenderer tableSpriteRenderer { get; init; }

    public required SpriteRenderer frame { get; init; }

    /// <summary>Behind the table; nothing is there unless a theme has a colour.</summary>
    public required Image background { get; init; }

    public required Sprite defaultTableSprite { get; init; }

    public override void Change()
    {
        base.Change();
        OnThemeChange();
    }

    [KeyChangeEvent("change:gs:theme")]
    public void OnThemeChange()
    {
        if (GameStore.Read("theme") is not Newtonsoft.Json.Linq.JObject theme)
        {
            background.Color = SKColors.Transparent;
            Show(defaultTableSprite);
            return;
        }
        if (SKColor.TryParse(theme["background_color"].ToText(), out var colour))
            background.Color = colour;
        // A missing or unreadable colour falls back to the default, so the highlights of an
        // earlier theme don't linger.
        HightlightsColor = SKColor.TryParse(theme["highlights_color"].ToText(), out var light) ? light : defaultHighlightsColor;
        ShowTable(theme["table_address"].ToText());
    }

    protected override void WhenDestroyed()
    {
        // Neither of these two addresses ever goes to the loader, so there is nothing to give back
        // for them.
        if (tableSpriteAddressToLoad is not ("" or defaultTableAddress))
            AddressablesSpriteLoader.ReleaseSprite(tableSpriteAddressToLoad);
        tableSpriteAddressToLoad = "";
        // Static, so it would outlive this table and colour the next one.
        HightlightsColor = defaultHighlightsColor;
        base.WhenDestroyed();
    }

    void ShowTable(string address)
    {
        // A theme without a table address changes only colours and leaves the picture alone.
        if (address == "")
            return;
        tableSpriteAddressToLoad = address;
        if (address.Equals(defaultTableAddress, StringComparison.OrdinalIgnoreCase))
        {
            Show(defaultTableSprite);
            return;
        }
        Load(address).Forget();
    }

    async Task Load(string address)
    {
        var sprite = await AddressablesSpriteLoader.LoadSprite(address, remote: true);
        if (sprite == null)
            return;
        // If B is asked for while A still loads, A's address no longer matches, so A is released
        // and only B gets shown. The check on this covers a table destroyed during the wait.
        if (this != null && tableSpriteAddressToLoad == address)
            Show(sprite);
        else
            AddressablesSpriteLoader.ReleaseSprite(address);
    }

    /// <summary>A table that comes along is drawn as one, with its frame.</summary>
    void Show(Sprite table)
    {
        tableSpriteRenderer.Sprite = table;
        frame.Enabled = table == defaultTableSprite;
    }
}
