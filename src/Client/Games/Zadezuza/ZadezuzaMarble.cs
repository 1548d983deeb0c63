using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Games.Zadezuza;

/// <summary>A marble, and what it tells the player: that it may act, or that it would be taken.</summary>
sealed class ZadezuzaMarble : Component
{
    const float Size = 46,
        Halo = 92,
        Indicator = 82;
    const double Pulse = 0.4,
        Fade = 0.2;

    public required int PawnId { get; init; }

    public required SpriteRenderer picture { get; init; }

    public required SpriteRenderer glowSpriteRenderer { get; init; }

    public required VectorPlayer selectionIndicator { get; init; }

    public required VectorPlayer captureIndicator { get; init; }

    public int PlayerId => Rules.Zadezuza.MarbleBoard.SeatOf(PawnId);

    /// <summary>Where it stands, or is on its way to.</summary>
    public int CurrentPos { get; set; }

    /// <summary>It glows, and may be tapped.</summary>
    public bool selectable { get; private set; }

    public static SceneObject Build(int id)
    {
        var seat = Rules.Zadezuza.MarbleBoard.SeatOf(id);
        SpriteRenderer picture = ZadezuzaTable.Picture("marble-" + ZadezuzaTable.Colours[seat], Size, 12),
            glow = ZadezuzaTable.Picture("halo", Halo, 10);
        glow.Color = ZadezuzaTable.Bright[seat];
        var (selection, capture) = (Mark("selection"), Mark("capture"));
        return new SceneObject($"Marble{id}")
        {
            Components =
            {
                new ZadezuzaMarble
                {
                    PawnId = id,
                    picture = picture,
                    glowSpriteRenderer = glow,
                    selectionIndicator = selection,
                    captureIndicator = capture,
                },
            },
            Children =
            {
                new SceneObject("Glow") { ActiveSelf = false, Components = { glow } },
                new SceneObject("Picture") { Components = { picture, new KeptClear() } },
                Indicate("Selection", selection, Theme.BrassLight),
                Indicate("Capture", capture, SKColors.White),
            },
        };
    }

    public void SetAsSelectable()
    {
        if (selectable)
            return;
        selectable = true;
        Play(selectionIndicator);
        Tweens.Kill(glowSpriteRenderer.Transform);
        glowSpriteRenderer.Object.SetActive(true);
        glowSpriteRenderer.Transform.LocalScale = new(0.6f);
        glowSpriteRenderer.Transform.ScaleTo(1, Pulse).Ease(Ease.InOutQuad).Loop(thereAndBack: true);
        LightSweep();
    }

    public void DisableActions()
    {
        if (!selectable)
            return;
        selectable = false;
        selectionIndicator.Object.SetActive(false);
        HideGlow();
    }

    /// <summary>Whether a way that is shown would send it back to its base.</summary>
    public void ShowCapture(bool isShown)
    {
        if (isShown)
            Play(captureIndicator);
        else
            captureIndicator.Object.SetActive(false);
    }

    /// <summary>Glows once.</summary>
    public void PlayGlowAnimation()
    {
        glowSpriteRenderer.Object.SetActive(true);
        Tweens.Kill(glowSpriteRenderer.Transform);
        glowSpriteRenderer.Transform.LocalScale = Vector3.Zero;
        glowSpriteRenderer.Transform.ScaleTo(1, Pulse).Ease(Ease.InOutQuad).OnComplete(HideGlow);
    }

    /// <summary>Lets a light run over the glass.</summary>
    public void LightSweep()
    {
        var shine = picture.Material;
        shine.SetFloat(Material.ShineRotate, MathF.PI);
        shine.SetFloat(Material.ShineWidth, 0.1f);
        shine.SetFloat(Material.ShineGlow, 0.7f);
        shine.SetColor(Material.ShineColor, SKColors.White);
        shine.SetFloat(Material.ShineLocation, 0);
        shine.FloatTo(Material.ShineLocation, 1, 0.6).Ease(Ease.OutQuad);
    }

    static VectorPlayer Mark(string name) =>
        new()
        {
            File = Resources.Load<TextFile>("Animations/Zadezuza/" + name),
            FirstState = "Reveal",
            Resolution = new(160, 160),
        };

    static SceneObject Indicate(string name, VectorPlayer player, SKColor color) =>
        new(name)
        {
            ActiveSelf = false,
            Components =
            {
                new SpriteRenderer
                {
                    Size = new(Indicator / TableLayout.UnitsInWorld),
                    Color = color,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = 13,
                },
                player,
            },
        };

    protected override void WhenCreated()
    {
        foreach (var player in new[] { selectionIndicator, captureIndicator })
            player.Finished += state => GoOn(player, state);
    }

    static void Play(VectorPlayer player)
    {
        player.Object.SetActive(true);
        player.Loops = false;
        player.SetState("Reveal");
        player.Play();
    }

    static void GoOn(VectorPlayer player, string? state)
    {
        if (state != "Reveal")
            return;
        player.Loops = true;
        player.SetState("Loop");
        player.Play();
    }

    void HideGlow()
    {
        Tweens.Kill(glowSpriteRenderer.Transform);
        glowSpriteRenderer.Transform.ScaleTo(0, Fade).OnComplete(() => glowSpriteRenderer.Object.SetActive(false));
    }
}
