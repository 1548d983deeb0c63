using Quorzel.Profile;

namespace Quorzel.Interface;

/// <summary>A player's round picture: `new PlayerPicture(144)`, then `picture.Component.SetUser(player)`.</summary>
sealed class PlayerPicture : KitObject
{
    const float RingShare = 0.06f,
        BadgeShare = 0.42f,
        DotShare = 0.2f;

    readonly float size;

    public PlayerPicture(float size, string name = "Avatar")
        : base(name)
    {
        this.size = size;
        Component = new AvatarNewUI
        {
            defaultAvatar = Picture("guest"),
            hiddenAvatar = Picture("hidden"),
            computerAvatar = Picture("computer"),
            statusIcon = Part(
                "Online",
                new RoundedImage
                {
                    Color = Theme.Mint,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Night,
                    OutlineWidth = 3,
                },
                DotShare
            ),
        };
        Rim = new()
        {
            Sprite = Component.defaultAvatar,
            Radius = Corners.Pill,
            OutlineColor = Theme.Line,
            OutlineWidth = 4,
        };
        Transform.Size = new(size);
        Components.Add(
            new LayoutElement
            {
                MinWidth = size,
                MinHeight = size,
                PreferredWidth = size,
                PreferredHeight = size,
            }
        );
        Components.Add(Component);
        Components.Add(new Button { Target = Rim, Clicked = { Component.OpenAvatarPopup } });
        Components.Add(new Upright());

        var ring = Part(
            "Ring",
            new RoundedImage { Gradient = new(Theme.Brass, Theme.BrassLight), Radius = Corners.Pill },
            1 + 2 * RingShare
        );
        ring.Components.Add(new AnimatedGlow());
        Children.Add(ring);
        Children.Add(Part("Glow", new RoundedImage { Radius = Corners.Pill }, 1 + 2 * RingShare));
        Children.Add(Part("AvatarImage", Rim, 1));
        Children.Add(InCorner(Part("Badge", new Image { KeepsProportions = true }, BadgeShare), 0));
        Children.Add(InCorner(Component.statusIcon, 1));
        Children[2].SetActive(true);
    }

    public AvatarNewUI Component { get; }

    /// <summary>What a press does, in place of opening the profile.</summary>
    public Action Pressed
    {
        set
        {
            var button = Object.Get<Button>()!;
            button.Clicked = new();
            button.Clicked.AddListener(value);
        }
    }

    /// <summary>The picture itself, whose outline can be changed.</summary>
    public RoundedImage Rim { get; }

    static Sprite? Picture(string name) => Resources.Load<Sprite>("Avatars/" + name);

    SceneObject Part(string name, Image image, float share)
    {
        image.TakesRays = image == Rim;
        return new SceneObject(name)
        {
            ActiveSelf = false,
            Transform = { Size = new(size * share) },
            Components = { image },
        };
    }

    /// <summary>On the lower edge, where the circle meets the diagonal.</summary>
    SceneObject InCorner(SceneObject part, int side)
    {
        part.Transform.AnchorMin = part.Transform.AnchorMax = new(side == 0 ? 0.15f : 0.85f, 0.15f);
        return part;
    }
}
