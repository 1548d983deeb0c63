using Quorzel.Interface;

namespace Quorzel;

/// <summary>A round picture of a contract, or of a suit on paper.</summary>
sealed class ContractMark : KitObject
{
    const float SuitShare = 0.62f;

    public ContractMark(float size, string name = "Contract")
        : base(name)
    {
        Transform.Size = new(size);
        Components.Add(
            new RoundedImage
            {
                Color = Theme.CardPaper,
                Radius = Corners.Pill,
                TakesRays = false,
            }
        );
        Components.Add(new LayoutElement { Width = size, Height = size });
        Children.Add(
            new SceneObject("Picture")
            {
                Transform = { Size = new(size) },
                Components =
                {
                    new Image { KeepsProportions = true, TakesRays = false },
                },
            }
        );
    }

    /// <summary>An unknown name leaves what was there.</summary>
    public void Show(string name) => Show(this, name);

    /// <summary>In the copy of a row.</summary>
    public static void Show(SceneObject mark, string name)
    {
        if (!HandPictures.Has(name))
            return;
        var (picture, paper) = (mark.Find("Picture")!.Get<Image>()!, mark.Get<RoundedImage>()!);
        HandPictures.Show(picture, name);
        // Contracts bring a disc of their own.
        paper.Enabled = HandPictures.NeedsPaper(name);
        picture.Object.Transform.Size = new(mark.Get<LayoutElement>()!.MinWidth * (paper.Enabled ? SuitShare : 1));
    }
}
