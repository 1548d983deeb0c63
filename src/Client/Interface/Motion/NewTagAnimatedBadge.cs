using Quorzel.Skia;

namespace Quorzel;

/// <summary>A badge that says "new": it unfolds once, and then goes on moving.</summary>
public sealed class NewTagAnimatedBadge : Component
{
    const string Reveal = "NewReveal",
        Loop = "NewLoop";

    public SkottiePlayerV2? tagAnimation;

    /// <summary>Begins only when it is told to.</summary>
    public bool externallyControlled;

    /// <summary>With a star, which needs no words.</summary>
    public static SceneObject Build(string name, float size)
    {
        var star = new SkottiePlayerV2 { lottieFile = Resources.Load<TextFile>("Animations/New") };
        return new(name)
        {
            Transform = { Size = new(size) },
            Components =
            {
                new Image { TakesRays = false },
                star,
                new NewTagAnimatedBadge { tagAnimation = star },
                new LayoutElement { IgnoresLayout = true },
            },
        };
    }

    /// <param name="skipReveal">Whether it is unfolded from the start.</param>
    public void Initialize(bool skipReveal)
    {
        tagAnimation!.OnAnimationInit += () => Play(skipReveal ? Loop : Reveal);
        tagAnimation.OnAnimationFinished += state =>
        {
            if (state == Reveal)
                Play(Loop);
        };
    }

    protected override void WhenCreated()
    {
        if (!externallyControlled)
            Initialize(false);
    }

    protected override void WhenDisabled()
    {
        if (tagAnimation != null)
            Play(Reveal);
    }

    void Play(string state)
    {
        tagAnimation!.SetState(state);
        tagAnimation.loop = state == Loop;
        tagAnimation.PlayAnimation();
    }
}
