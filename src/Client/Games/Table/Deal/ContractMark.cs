using Quorzel.Interface;

namespace Quorzel;

/// <summary>A round picture of a contract, or of a suit on paper.</summary>
sealed class ContractMark : KitObject
{
    const float SuitShare = 0.62f;

    readonly float size;
    readonly Image picture = new() { KeepsProportions = true, TakesRays = false };
    readonly RoundedImage paper = new() { Color = Theme.CardPaper, Radius = Corners.Pill, TakesRays = false };

    public ContractMark(float size, string name = "Contract") : base(name)
    {
        this.size = size;
        Transform.Size = new(size);
        Components.Add(paper);
        Components.Add(new LayoutElement { MinWidth = size, MinHeight = size, PreferredWidth = size, PreferredHeight = size });
        Children.Add(new SceneObject("Picture") { Transform = { Size = new(size) }, Components = { picture } });
    }

    /// <summary>An unknown name leaves what was there.</summary>
    public void Show(string name)
    {
        if (!HandPictures.Has(name))
            return;
        HandPictures.Show(picture, name);
        // Contracts bring a disc of their own.
        paper.Enabled = HandPictures.NeedsPaper(name);
        picture.Object.Transform.Size = new(paper.Enabled ? size * SuitShare : size);
    }
}
