namespace Quorzel;

// Where the card comes in the drawing order. Its marks lie right above its face.
public sealed partial class CardController
{
    int order;

    /// <summary>Sorts all of the card together, if the player's settings ask for it.</summary>
    public SortingGroup sortingGroup { get; set; } = null!;

    public SpriteRenderer shadow { get; set; } = null!;

    public int GetSortingOrder() => order;

    public void SetSortingOrder(int order)
    {
        this.order = order;
        SpriteRenderer.SortingOrder = shadow.SortingOrder = sortingGroup.SortingOrder = Backs.SortingOrder = order;
        invalidMask.Sprite.SortingOrder = burnMask.Sprite.SortingOrder = miniMask.Sprite.SortingOrder = order + 1;
        corner.SortingOrder = cardPointer.SortingOrder = dimLayer.SortingOrder = order + 1;
    }

    /// <summary>Puts the card back among those on the table.</summary>
    public void ResetSortingOrder()
    {
        SpriteRenderer.SortingOrder = sortingGroup.SortingOrder = order;
        SetSortingLayerName("InGame");
    }

    /// <param name="name">"InGame" on the table, "Card" while it is dragged, "Lightbox" in a popup.</param>
    public void SetSortingLayerName(string name)
    {
        var layer = Enum.Parse<SortingLayer>(name);
        SpriteRenderer.SortingLayer = shadow.SortingLayer = sortingGroup.SortingLayer = Backs.SortingLayer = layer;
        invalidMask.Sprite.SortingLayer = burnMask.Sprite.SortingLayer = miniMask.Sprite.SortingLayer = layer;
        corner.SortingLayer = cardPointer.SortingLayer = layer;
    }

    /// <summary>Shows that it is held above the others.</summary>
    internal void Lift(bool isLifted) => CardShadow.Cast(shadow, CardDesign.Current.Size, isLifted);

    [ReturnsAlive]
    SortingGroup Backs => backCardsParent.Get<SortingGroup>()!;
}
