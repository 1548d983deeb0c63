using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>
/// An emote in a deck, a message or among rewards: `new EmotePicture(160)`. It is a still picture, and moves once when
/// its <see cref="Component"/> is told to.
/// </summary>
sealed class EmotePicture : KitObject
{
    public EmotePicture(float size, string name = "Emote")
        : base(name)
    {
        var still = new Image
        {
            KeepsProportions = true,
            TakesRays = false,
            Color = SkiaSharp.SKColors.Transparent,
        };
        var picture = new SceneObject("Still") { Components = { still } };
        picture.Transform.Fill();
        Component = new EmoteFace { emoteImage = still };
        Transform.Size = new(size);
        Components.Add(
            new LayoutElement
            {
                PreferredWidth = size,
                PreferredHeight = size,
                MinWidth = size,
                MinHeight = size,
            }
        );
        Components.Add(Component);
        Components.Add(new Upright());
        Children.Add(picture);
    }

    public EmoteFace Component { get; }
}

/// <summary>The content that moves is loaded when it is first played, and let go when the picture is out of sight.</summary>
sealed class EmoteFace : Component
{
    string? shown;
    bool isLoading;
    SpineEmote? moving;

    public required Image emoteImage { get; init; }

    /// <summary>Its picture has come.</summary>
    public bool IsSeen => emoteImage.Sprite != null || moving != null;

    /// <param name="name">One that the player may use, or that somebody has sent.</param>
    public void Show(string name)
    {
        Begin(name);
        ItemsHelpers.GetItem(EmotesHelper.GetMiniEmote(name), item =>
        {
            if (item is not null && shown == name)
                ShowStill(item);
        });
    }

    public void Show(Item emote)
    {
        Begin(emote.name!);
        ShowStill(emote);
    }

    /// <summary>Until it has come to its end, it begins anew.</summary>
    public void Play()
    {
        if (moving != null)
            Move(moving);
        else if (!isLoading && shown is { } name)
            Load(name).Forget();
    }

    protected override void WhenDisabled() => Rest();

    void Begin(string name)
    {
        if (shown == name)
            return;
        Rest();
        shown = name;
        (emoteImage.Sprite, emoteImage.Color) = (null, SkiaSharp.SKColors.Transparent);
    }

    void ShowStill(Item emote)
    {
        var name = shown;
        ImageLoader.LoadSprite(EmotesHelper.GetEmoteSupplementaryAvatar(emote), sprite =>
        {
            if (this != null && shown == name)
                (emoteImage.Sprite, emoteImage.Color) = (sprite, SkiaSharp.SKColors.White);
        });
    }

    async Task Load(string name)
    {
        isLoading = true;
        var template = await AddressableHelper.Load(name, ItemsHelpers.AppliesOn.Emote);
        if (this == null || shown != name || !isLoading)
            return;
        isLoading = false;
        if (template == null)
            return;
        moving = EmotesHelper.InstantiateEmote(name, template, Object);
        moving.Transform.Fill();
        moving.Init();
        Move(moving);
    }

    void Move(SpineEmote emote)
    {
        SetMoving(true);
        emote.Play(() => SetMoving(false));
    }

    void SetMoving(bool isMoving)
    {
        moving!.Object.SetActive(isMoving);
        emoteImage.Object.SetActive(!isMoving);
    }

    void Rest()
    {
        isLoading = false;
        if (moving == null)
            return;
        moving.Object.Destroy();
        moving = null;
        emoteImage.Object.SetActive(true);
    }
}
