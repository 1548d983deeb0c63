/*
 * Builds the scene of the loot box popup and holds the fields that the rest of the class works
 * with. Build first makes the popup with its components, then the tree around them; Title,
 * BuildInfoBar, BuildSkip and BuildContinue each add one piece, and the last three also fill in
 * their fields. Those fields are null until then, so nothing may use them before Build has run
 * through. Much of the scene starts inactive, transparent or silent and is brought in later.
 */
using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.Collectables.CollectablesLootBoxPopup>("Prefabs/Popups/Collectables/LootBoxPopup")]

namespace Quorzel.Collectables;

sealed partial class CollectablesLootBoxPopup : ITemplate
{
    /// <summary>How large a card is in the box, compared with when it is revealed.</summary>
    public const float InBox = 0.62f;

    /// <summary>Of the height of its frame.</summary>
    const float BoxShare = 0.36f;

    /// <summary>
    /// Top and PillHeight are shared by the info bar, the skip button and the titles, so changing
    /// one moves them together.
    /// </summary>
    const float PackScale = 2,
        Top = 24,
        PillHeight = 88,
        LineHeight = 80,
        SkipWidth = 240,
        ContinueWidth = 820;

    static readonly SKColor above = new(0xFF2A1740),
        below = new(0xFF05090C);

    /// <summary>Above the middle, since the box is below.</summary>
    static float RevealedAt => UprightCanvas.Between(50, 70);

    static float CardWidth => UprightCanvas.Between(430, 540);

    Image backgroundImage = null!;
    CollectablesLootBoxPopupStateManager stateManager = null!;
    PackFigure packBody = null!;
    Label[] textTitles = null!;
    SceneObject infoBar = null!,
        revealedCardsHolder = null!,
        loading = null!;
    GenericButton tokens = null!,
        silverTokens = null!,
        collectedCards = null!,
        skipBtn = null!,
        continueButton = null!;
    OpeningSounds sounds = null!;
    SoundSource backgroundSound = null!;
    CardBurst burst = null!;
    ParticleEmitter tearingParticles = null!;
    Button openButton = null!;

    public static SceneObject Build()
    {
        // The background starts with an alpha of 0 and the music with a volume of 0, so both can
        // be faded in. The info bar, its counters and the two buttons are not set here but while
        // the tree is built below.
        var popup = new CollectablesLootBoxPopup
        {
            backgroundImage = new RoundedImage { Gradient = new(above, below), Color = SKColors.White.WithAlpha(0) },
            stateManager = new(),
            packBody = new("Pack", PackScale) { Object = { ActiveSelf = false } },
            sounds = new(),
            backgroundSound = new() { Loop = true, Volume = 0 },
            tearingParticles = RewardSparks.Burst(),
            openButton = new() { Tints = Tints.None },
            loading = new LoadingStar(),
            textTitles = [Theme.Headline2.Label(Theme.Ivory), Theme.Title2.Label(Theme.BrassLight), Theme.Body1.Label(Theme.Mist)],
        };
        var rays = new Image { KeepsProportions = true, TakesRays = false };
        // Needs the same image that becomes a component of "Burst", so it is set after the image
        // is made.
        popup.burst = new() { Image = rays };
        popup.revealedCardsHolder = new("Revealed");
        var screen = new SceneObject("LootBox")
        {
            Components = { popup.backgroundImage, popup.openButton, popup, popup.stateManager, popup.sounds },
            Children =
            {
                new SceneObject("Music") { Components = { popup.backgroundSound } },
                new SceneObject("Burst")
                {
                    ActiveSelf = false,
                    Transform = { Size = new(CardBurst.Size), AnchoredPosition = new(0, RevealedAt + 60) },
                    Components = { rays, popup.burst },
                },
                popup.packBody,
                new SceneObject("Sparks") { Components = { popup.tearingParticles } },
                popup.loading,
                popup.revealedCardsHolder,
                popup.Title(0),
                popup.Title(1),
                popup.Title(2),
                popup.BuildInfoBar(),
                popup.BuildSkip(),
                popup.BuildContinue(),
            },
        };
        screen.Transform.Fill();
        popup.revealedCardsHolder.Transform.Fill();
        // Raises the cards while they are revealed; LayOut sets this back to zero before it
        // measures the room for the grid.
        popup.revealedCardsHolder.Transform.AnchoredPosition = new(0, RevealedAt);
        return screen;
    }

    /// <summary>
    /// Takes an index into textTitles, which must be filled already. The lines hang from the top
    /// edge over the full width, each one LineHeight below the one before: 80 for the second, 160
    /// for the third. In the narrower bound, Top + PillHeight is the lower edge of the info bar,
    /// and 20 is the distance to it. LayOut reads the first line's position to keep the grid clear
    /// of the titles.
    /// </summary>
    SceneObject Title(int index)
    {
        textTitles[index].Wraps = false;
        return new("Title")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
                SizeDelta = new(0, LineHeight),
                AnchoredPosition = new(0, -UprightCanvas.Between(Top + PillHeight + 20, 300) - index * LineHeight),
            },
            Components = { textTitles[index] },
        };
    }

    SceneObject BuildInfoBar()
    {
        (tokens, silverTokens, collectedCards) = (
            CollectablesInfoBar.Pill("Tokens", "GameEvents/Icons/Tokens"),
            CollectablesInfoBar.Pill("SilverTokens", "Items/silverTokens"),
            CollectablesInfoBar.Pill("Cards", "Icons/packs")
        );
        collectedCards.IconColor = Theme.Brass;
        // Only this counter starts hidden; the other two show as soon as the bar does.
        tokens.Object.SetActive(false);
        // Stays inactive until DisplayCardsGrid has set the numbers. The transparency group is
        // required, since AnimateItemsToInfoBar fetches it without a null check to fade the bar
        // out.
        return infoBar = new Row("InfoBar", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Transform =
            {
                AnchorMin = new(0.5f, 1),
                AnchorMax = new(0.5f, 1),
                Pivot = new(0.5f, 1),
                Size = new(Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin, PillHeight),
                AnchoredPosition = new(0, -Top),
            },
            Components = { new TransparencyGroup() },
            Children = { tokens, silverTokens, collectedCards },
        };
    }

    SceneObject BuildSkip()
    {
        skipBtn = new("Skip")
        {
            Surface = Theme.Row,
            Type = Theme.ButtonM,
            Term = "collectables.loot_box.skip",
            Height = PillHeight,
            Width = SkipWidth,
            Object = { ActiveSelf = false },
        };
        var corner = new SceneObject("Corner") { Components = { new RTL { reverseTexts = false } }, Children = { skipBtn } };
        // Fills the screen, so that the button's anchor in the upper right is the corner of the
        // screen.
        corner.Transform.Fill();
        // Anchors and pivot share one point, so the position below is simply the distance from the
        // corner: the margin to the left and 24 down.
        skipBtn.Transform.AnchorMin = skipBtn.Transform.AnchorMax = skipBtn.Transform.Pivot = new(1, 1);
        skipBtn.Transform.AnchoredPosition = new(-Theme.Space.ScreenMargin, -Top);
        return corner;
    }

    SceneObject BuildContinue()
    {
        // Inactive until DisplayCardsGrid has shown all cards and given it its click action.
        continueButton = new("Continue")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.Headline2,
            Term = "continue",
            Object = { ActiveSelf = false },
        };
        // Anchors and pivot at the middle of the lower edge make the Y below the free space under
        // the button.
        continueButton.Transform.AnchorMin = continueButton.Transform.AnchorMax = continueButton.Transform.Pivot = new(0.5f, 0);
        continueButton.Transform.Size = new(ContinueWidth, Theme.ButtonHeight.Large);
        // LayOut adds Theme.ButtonHeight.Large to this Y to find where the grid must end, so a
        // different height here has to be changed there too, or the cards would reach the button.
        continueButton.Transform.AnchoredPosition = new(0, UprightCanvas.Between(Theme.Space.InsideWide, 120));
        return continueButton;
    }
}
