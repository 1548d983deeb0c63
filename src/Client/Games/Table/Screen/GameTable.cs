/*
 * Puts the default cloth on the table's image as long as "game_table" in the state is not an array
 * with entries. The check runs on enabling and on each change event of that key; a filled array
 * leaves the sprite as it is.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The table that the cards lie on.</summary>
public sealed partial class GameTable : Component
{
    readonly string[] events = ["change:gs:game_table"];

    Image tableImage = null!;

    public void Change()
    {
        if (GameStore.Read("game_table") is not JArray { Count: > 0 })
            LoadDefaultTable();
    }

    public void LoadDefaultTable() => tableImage.Sprite = Resources.Load<Sprite>("Tables/green");

    protected override void WhenCreated() => tableImage = Object.Get<Image>()!;

    protected override void WhenEnabled()
    {
        GameEventManager.On(events, Change);
        Change();
    }

    protected override void WhenDisabled() => GameEventManager.RemoveListener(events, Change);
}
