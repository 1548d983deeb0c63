namespace Quorzel.Shared.UI.UserProfile;

// How the page comes in, and what is seen once it stands and is filled, whichever is later.
public sealed partial class UserProfilePage
{
    const float RefAvatarSize = 280,
        SlideShare = 0.2f,
        Travel = 50;
    const double SlideTime = 0.4,
        FadeTime = 0.2,
        RevealTime = 0.18,
        Stagger = 0.05;

    bool userInformationReady,
        panelAnimationComplete,
        elementsShown;
    TransparencyGroup? hiddenAvatar;

    void ComeIn(AvatarNewUI? target)
    {
        if (
            target != null
            && !isWide
            && SignedIn.Settings is { profile_page_shared_content_animation_enabled: true }
            && target.Object.FindDeepChild("AvatarImage") is { } picture
        )
        {
            GrowOutOf(target.Object, picture.Transform);
            return;
        }
        var panel = animatedPanel.Transform;
        panel.AnchoredPosition = new(SlideShare * panel.Size.X, 0);
        panel.AnchoredMoveXTo(0, SlideTime).Ease(Ease.OutExpo).OnComplete(StandStill);
    }

    void GrowOutOf(SceneObject clicked, Transform picture)
    {
        hiddenAvatar = clicked.GetOrAdd<TransparencyGroup>();
        hiddenAvatar.Alpha = 0;
        panelMask.Enabled = true;
        var (panel, avatar, size) = (animatedPanel.Transform, head.Face.Transform, picture.Size);
        var (avatarPlace, avatarScale) = (avatar.AnchoredPosition, avatar.LocalScale);
        panel.Size = size;
        panel.Position = picture.Position;
        animatedPanel.Radius = size.Y / 2;
        avatar.Position = picture.Position;
        avatar.LocalScale = new(size.X / RefAvatarSize);

        var (lower, upper) = (panel.OffsetMin, panel.OffsetMax);
        Change(1, 0.45, Ease.InOutQuad, 0, left => (panel.OffsetMin, panel.OffsetMax) = (lower * left, upper * left))
            .OnComplete(StandStill);
        Change(size.Y / 2, 0.3, Ease.InOutCirc, 0.2, radius => animatedPanel.Radius = radius);
        avatar.AnchoredMoveTo(avatarPlace, SlideTime).Ease(Ease.InOutCubic);
        avatar.ScaleTo(avatarScale, SlideTime).Ease(Ease.InOutCubic);

        Tween Change(float from, double seconds, Ease ease, double after, Action<float> write)
        {
            var now = from;
            return Tweens.To(this, _ => now, (_, value) => write(now = value), 0, seconds).Ease(ease).After(after);
        }
    }

    void StandStill()
    {
        OnPanelAnimationComplete();
        ShowProfileElements();
    }

    public void OnPanelAnimationComplete()
    {
        panelMask.Enabled = false;
        panelAnimationComplete = true;
        FadeIn(closeButton.Object);
        loadingIndicator.SetActive(!userInformationReady);
    }

    public void ShowProfileElements()
    {
        if (!userInformationReady || !panelAnimationComplete || elementsShown)
            return;
        elementsShown = true;
        loadingIndicator.SetActive(false);
        FadeIn(head.Star, RevealTime);
        FadeIn(head.Lines, RevealTime);
        if (chips.HasAny)
            Reveal(chips.Block, 0);
        ShowBio();
        buttons.IsRevealed = true;
        if (buttons.HasAny)
            Reveal(buttons.Block, Stagger);
        RevealSections();
        sideMenu.IsReady = true;
        if (!CanEdit)
            return;
        FadeIn(editButton.Object).OnComplete(ShowEditTooltip);
    }

    /// <summary>The rest of the page keeps its place: only what lies in the part moves.</summary>
    static void Reveal(SceneObject part, double delay)
    {
        var column = part.Get<VerticalGroup>()!;
        var group = part.GetOrAdd<TransparencyGroup>();
        group.Alpha = 0;
        Shift(column, Travel);
        part.SetActive(true);
        group.FadeTo(1, RevealTime).Ease(Ease.OutCubic).After(delay);
        Tweens.To(column, static shown => shown.Padding.Top, Shift, 0, RevealTime).Ease(Ease.OutCubic).After(delay);

        static void Shift(VerticalGroup column, float down) => column.Padding = column.Padding with { Top = down, Bottom = -down };
    }

    static void FadeOut(SceneObject part)
    {
        var group = part.GetOrAdd<TransparencyGroup>();
        Tweens.Kill(group);
        group.FadeTo(0, FadeTime).OnComplete(() => part.SetActive(false));
    }

    static Tween FadeIn(SceneObject part, double seconds = FadeTime)
    {
        var group = part.GetOrAdd<TransparencyGroup>();
        Tweens.Kill(group);
        group.Alpha = 0;
        part.SetActive(true);
        return group.FadeTo(1, seconds).Ease(Ease.OutCubic);
    }
}
