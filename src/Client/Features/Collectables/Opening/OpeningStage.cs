using System.Numerics;

namespace Quorzel.Collectables;

/// <summary>All that moves while a loot box is opened.</summary>
sealed class OpeningStage
{
    /// <summary>Routines end with it.</summary>
    public required Component Owner { get; init; }

    /// <summary>The main line, the second one, which also warns, and a third.</summary>
    public required Label[] Titles { get; init; }

    public required PackFigure Pack { get; init; }
    public required ParticleEmitter TearingParticles { get; init; }
    public required SceneObject RevealedCardsHolder { get; init; }
    public required CardBurst Burst { get; init; }
    public required OpeningSounds Sounds { get; init; }

    /// <summary>In the order in which they lie in the box: the last one comes first, until they are laid out.</summary>
    public List<LootboxCollectableItem> Cards { get; } = [];

    /// <summary>Of the screen, in units of its canvas.</summary>
    public float Height => RevealedCardsHolder.Transform.Parent!.Rect.Height;

    /// <summary>The player has never been here before.</summary>
    public bool IsBoarding => SignedIn.Settings is { user_got_collections_onboarding: false };

    public void HideTextTitles(bool animated)
    {
        foreach (var title in Titles)
            Fade(title, 0, animated ? 0.4 : 0);
    }

    /// <summary>Those that say something.</summary>
    public void ShowTextTitles()
    {
        foreach (var title in Titles)
            Fade(title, 1, 0.2);
    }

    public void Say(int title, string term, double seconds = 0.2)
    {
        Titles[title].Text = I18n.T(term);
        Fade(Titles[title], 1, seconds);
    }

    /// <summary>The card stays where it is seen.</summary>
    public void MoveToRevealed(LootboxCollectableItem card) => card.Object.SetParent(RevealedCardsHolder);

    public static void Fade(Label title, float alpha, double seconds)
    {
        Tweens.Kill(title);
        if (seconds > 0)
            title.FadeTo(alpha, seconds).Ease(Ease.OutSine);
        else
            title.Color = title.Color.WithAlpha((byte)(alpha * byte.MaxValue));
    }
}

/// <summary>Rays behind a card that is revealed. The rarer it is, the richer they are.</summary>
sealed class CardBurst : Component
{
    /// <summary>Wide enough to shine out from behind a card on all sides.</summary>
    public const float Size = 1200;

    readonly Dictionary<string, Sprite?> rays = [];

    public required Image Image { get; init; }

    /// <summary>To be called while nothing moves yet: they are large.</summary>
    public void Prepare(string? rarity) => Rays(rarity);

    public void Show(string? rarity)
    {
        Object.SetActive(true);
        (Image.Sprite, Image.Color) = (Rays(rarity), Image.Color.WithAlpha(0));
        Image.FadeTo(1, 0.25).Ease(Ease.OutSine);
    }

    public void Hide() => Object.SetActive(false);

    protected override void WhenDestroyed()
    {
        foreach (var sprite in rays.Values)
            sprite.OrNull()?.Texture!.Destroy();
    }

    Sprite? Rays(string? rarity)
    {
        var name = string.IsNullOrEmpty(rarity) ? "common" : rarity;
        if (rays.TryGetValue(name, out var known))
            return known;
        Span<Vector3> corners = stackalloc Vector3[4];
        Transform.GetWorldCorners(corners);
        var side = (int)MathF.Round(Vector2.Distance(Camera.WorldToScreen(corners[0]), Camera.WorldToScreen(corners[1])));
        return rays[name] = Resources.Load<Sprite>("Collectables/burst-" + name)?.ToPixels(Math.Max(1, side), Math.Max(1, side));
    }
}

/// <summary>Four channels, each of which plays one sound at a time.</summary>
sealed class OpeningSounds : Component
{
    const string Folder = "Sounds/Collectables/";

    readonly SoundSource[] channels = [new(), new(), new(), new()];

    public static float Volume => SoundManager.isUiEnable ? 1 : 0;

    public static SoundClip? Clip(string name) => Resources.Load<SoundClip>(Folder + name);

    public void Play(int channel, string sound, bool loops = false)
    {
        var source = channels[channel];
        (source.Clip, source.Loop, source.Volume) = (Clip(sound), loops, Volume);
        source.Play();
    }

    public void Stop(params ReadOnlySpan<int> stopped)
    {
        foreach (var channel in stopped)
            channels[channel].Stop();
    }

    protected override void WhenCreated()
    {
        foreach (var channel in channels)
            Object.Children.Add(new("Channel") { Components = { channel } });
    }
}
