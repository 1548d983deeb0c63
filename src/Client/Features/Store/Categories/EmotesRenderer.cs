/*
 * Lists the catalogue's emotes in one sheet, sorted by whether the player has them; the base class
 * calls Render with each catalogue.
 */
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.Store.EmotesRenderer>(Quorzel.Models.StorePopupPath.Emotes)]

namespace Quorzel.Store;

/// <summary>Emotes: first those that the player does not have yet.</summary>
sealed class EmotesRenderer : StoreItemsRenderer, ITemplate
{
    public required ItemList<Item, EmoteItemUI> emotesContainerOSA { get; init; }

    public static SceneObject Build()
    {
        var emotes = new ItemList<Item, EmoteItemUI>();
        return Sheet(new EmotesRenderer { emotesContainerOSA = emotes }, "store.chat_box.emotes", emotes);
    }

    protected override void Render(StoreItems catalogue)
    {
        var owned = EmotesHelper.MyEmotesNames;
        // False sorts before true and OrderBy is stable, so both halves keep the catalogue's
        // order.
        emotesContainerOSA.Data.Update(
            [.. catalogue.GetEmotesItem().OrderBy(emote => owned.Contains(ItemsHelpers.GetAssetName(emote) ?? ""))],
            static emote => emote.id
        );
    }
}
