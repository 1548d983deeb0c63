using Quorzel.Parties.Scripts.Views;

namespace Quorzel.Interface;

/// <summary>A party's round picture: `new PartyPicture(100)`, then `picture.Component.Render(party.avatar)`.</summary>
sealed class PartyPicture : KitObject
{
    public PartyPicture(float size)
        : base("PartyLogo")
    {
        var picture = new RoundedImage
        {
            Radius = Corners.Pill,
            OutlineColor = Theme.Brass,
            OutlineWidth = 4,
            TakesRays = false,
        };
        Component = new() { avatarImage = picture, defaultAvatarImage = Resources.Load<Sprite>("Parties/party") };
        Transform.Size = new(size);
        Components.Add(new LayoutElement { Width = size, Height = size });
        Components.Add(picture);
        Components.Add(Component);
        Components.Add(new Upright());
    }

    public PartyLogo Component { get; }
}
