using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

sealed partial class DealSetTile
{
    const int MostSlots = 4;
    const float Size = DealLayout.Tile,
        SlotInset = 10,
        SlotTop = 22,
        SlotHeight = 72,
        RimReach = 8,
        ShieldAside = 20,
        ShieldSize = 84,
        PriceDrop = 72,
        Radius = 18;

    /// <summary>What is left of the light below the cover of a choice.</summary>
    public static readonly SKColor Dim = new(0x06, 0x10, 0x12, 168);

    /// <param name="pressed">Hears of every press on it.</param>
    public static DealSetTile Create(SceneObject area, Action<DealSetTile> pressed)
    {
        var (slots, halves) = (Pictures(), Pictures());
        var priceText = Theme.Caption1.Label(Theme.Ivory);
        var tile = new DealSetTile
        {
            Ground = new Image { Sprite = Picture("tile") },
            Slots = slots,
            Halves = halves,
            Building = Part(),
            Rim = Part("complete"),
            Shield = Part("shield"),
            Light = new SceneObject("Light")
            {
                ActiveSelf = false,
                Transform = { Size = new(Size) },
                Components =
                {
                    new RoundedImage { Radius = Radius, TakesRays = false },
                    new ShapeMask { ShowsGraphic = false },
                },
                Children =
                {
                    new SceneObject("Streak") { Transform = { Size = new(80, 160) }, Components = { Part("gleam") } },
                },
            },
            Price = Part("label"),
            PriceText = priceText,
            Cover = new SceneObject("Cover")
            {
                ActiveSelf = false,
                Transform = { Size = new(Size) },
                Components =
                {
                    new RoundedImage
                    {
                        Color = Dim,
                        Radius = Radius,
                        TakesRays = false,
                    },
                },
            },
        };
        var item = new SceneObject("Set")
        {
            Transform = { Size = new(Size) },
            Components =
            {
                tile.Ground,
                new Button { Clicked = { () => pressed(tile) } },
                tile,
            },
        };
        foreach (var slot in slots.Concat(halves))
            item.Children.Add(new SceneObject("Slot") { ActiveSelf = false, Components = { slot } });
        item.Children.Add(
            new SceneObject("Building")
            {
                ActiveSelf = false,
                Transform = { Size = new(Size) },
                Components = { tile.Building },
            }
        );
        item.Children.Add(tile.Light);
        item.Children.Add(
            new SceneObject("Shield")
            {
                ActiveSelf = false,
                Transform = { AnchoredPosition = new(ShieldAside, -ShieldAside), Size = new(ShieldSize) },
                Components = { tile.Shield },
            }
        );
        item.Children.Add(
            new SceneObject("Complete")
            {
                ActiveSelf = false,
                Transform = { Size = new(Size + 2 * RimReach) },
                Components = { tile.Rim },
            }
        );
        item.Children.Add(tile.Cover);
        item.Children.Add(
            new SceneObject("Price")
            {
                ActiveSelf = false,
                Transform = { AnchoredPosition = new(0, -PriceDrop), Size = new(80, 48) },
                Components = { tile.Price },
                Children = { new Words("Text", priceText) { Transform = { AnchoredPosition = new(0, -4), Size = new(80, 40) } } },
            }
        );
        area.Children.Add(item);
        return tile;
    }

    void PlaceSlot(int i, int count)
    {
        float gap = count < MostSlots ? 5 : 4;
        var width = (Size - 2 * SlotInset - gap * (count - 1)) / count;
        var place = new Vector2(SlotInset + i * (width + gap) + width / 2 - Size / 2, Size / 2 - SlotTop - SlotHeight / 2);
        foreach (var part in new[] { Slots[i], Halves[i] })
            (part.Transform.AnchoredPosition, part.Transform.Size) = (place, new(width, SlotHeight));
    }

    static Image[] Pictures() => [.. Enumerable.Range(0, MostSlots).Select(_ => Part())];

    static Image Part(string? picture = null) => new() { Sprite = picture is null ? null : Picture(picture), TakesRays = false };
}
