using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>Offers a contract, with what it costs or brings.</summary>
sealed class ContractTile : GenericButton
{
    const float PictureSize = 92,
        SmallestPrice = 24;

    public const float TileHeight = 196;

    public ContractTile(string contract)
        : base(contract + "Button", new VerticalGroup { Padding = new(8), Spacing = 0 })
    {
        Surface = Theme.Row with { Rim = Theme.Line, RimWidth = Theme.Hairline };
        Type = Theme.ButtonS;
        Term = HandPictures.TermOf(contract);
        var name = Object.Find("Label")!.Get<Label>()!;
        (name.Wraps, name.SmallestSize, name.LargestSize) = (false, Theme.Caption2.Size, Theme.ButtonS.Size);
        IconSize = PictureSize;
        Picture.Object.ActiveSelf = true;
        Picture.Image.Color = SKColors.White;
        HandPictures.Show(Picture.Image, contract);
        var line = PopupPanel.Line("Price", "trix.price." + contract.ToLowerInvariant(), Theme.Caption2, Theme.Mist);
        var price = line.Get<Label>()!;
        (price.Wraps, price.SmallestSize, price.LargestSize) = (false, SmallestPrice, Theme.Caption2.Size);
        Children.Add(line);
    }
}
