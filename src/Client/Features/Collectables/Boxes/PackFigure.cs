using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Collectables;

/// <summary>A loot box, whose cards lie between its back and its front.</summary>
sealed class PackFigure : KitObject
{
    public const string TearDrag = "TearDrag",
        TearTap = "TearTap",
        Idle = "Idle",
        CardShoot = "CardShoot";

    /// <summary>Of the frame, of which the box itself takes the middle.</summary>
    const float Width = 900,
        Height = 1000;

    const string Front = "front";

    readonly SkeletonPlayer back = new() { Slots = (null, "glow") },
        front = new() { Slots = (Front, null) };
    string? loaded;

    public PackFigure(string name, float scale)
        : base(name)
    {
        Transform.Size = new System.Numerics.Vector2(Width, Height) * scale;
        back.Skeleton = front.Skeleton = Resources.Load<Skeleton>("Skeletons/Pack");
        Children.Add(Layer("Back", back));
        Children.Add(Cards);
        Children.Add(Layer("Front", front));
    }

    /// <summary>Lie in the box.</summary>
    public SceneObject Cards { get; } = new("InBox");

    public float Position
    {
        get => front.Position;
        set => back.Position = front.Position = value;
    }

    public float Length => front.Length;

    /// <param name="speed">0 leaves the rest to <see cref="Position"/>.</param>
    public void Play(string animation, bool loops = false, float speed = 1)
    {
        foreach (var layer in (SkeletonPlayer[])[back, front])
        {
            layer.Play(animation, loops);
            layer.Speed = speed;
        }
    }

    /// <summary>Goes on from where the finger has left it.</summary>
    public void GoOn() => back.Speed = front.Speed = 1;

    /// <summary>A box has a skin of its own, or a picture that is downloaded. All others look like the usual one.</summary>
    public void Show(Item? box)
    {
        var look = box is null ? null : ItemsHelpers.GetAssetName(box);
        back.Skin = front.Skin = look is not null && back.Skeleton.OrNull()?.HasSkin(look) == true ? look : Skeleton.UsualSkin;
        front.SetPicture(Front, null);
        if (!string.IsNullOrEmpty(look) && back.Skin != look && look != loaded)
            Load(look).Forget();
    }

    async Task Load(string address)
    {
        if (await AddressablesSpriteLoader.LoadSprite(address, remote: true) is not { } picture)
            return;
        if (!Object.IsAlive)
        {
            AddressablesSpriteLoader.ReleaseSprite(address);
            return;
        }
        loaded = address;
        Object.Destroyed += _ => AddressablesSpriteLoader.ReleaseSprite(address);
        front.SetPicture(Front, picture);
    }

    static SceneObject Layer(string name, SkeletonPlayer player)
    {
        var layer = new SceneObject(name)
        {
            Components =
            {
                new Image { TakesRays = false },
                player,
            },
        };
        layer.Transform.Fill();
        return layer;
    }
}
