using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The emotes at hand in a strip above their button. The one below the finger stands out.</summary>
sealed class QuickReactPanel : Component
{
    const int Slots = 5;
    const float SlotWidth = 168,
        Height = 180,
        Inset = 20,
        Gap = 24,
        EmoteSize = 136;
    const float Rise = 170,
        Growth = 1.35f,
        Circle = 164,
        VeilHeight = 700;
    const double Seconds = 0.167;

    readonly List<Slot> slots = [];

    public required SceneObject Strip { get; init; }
    public required Graphic Veil { get; init; }

    Slot? holdingEmote;

    /// <summary>The way from the button belongs to it.</summary>
    public bool IsUnderPointer => IsOver(Strip.Transform, Gap);

    /// <param name="margin">Around it, which still counts.</param>
    public static bool IsOver(Transform place, float margin = 0)
    {
        var point = place.ToLocal(Pointer.WorldPosition);
        var (min, max) = (place.Rect.Min - new Vector2(margin), place.Rect.Max + new Vector2(margin));
        return point.X >= min.X && point.X <= max.X && point.Y >= min.Y && point.Y <= max.Y;
    }

    public static QuickReactPanel AddTo(SceneObject button)
    {
        var start = I18n.IsCurrentLangRTL() ? 1 : 0;
        var strip = new Row("Strip")
        {
            Transform = { Size = new(Slots * SlotWidth + 2 * Inset, Height) },
            Padding = new(Inset, 0),
            Group = { ControlsWidth = false, ControlsHeight = false },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Line,
                    OutlineWidth = Theme.Hairline,
                    Shadow = Theme.Lifted,
                    TakesRays = false,
                },
            },
        };
        var veil = new RoundedImage { Gradient = new(SKColors.Black.WithAlpha(0), SKColors.Black.WithAlpha(220)), TakesRays = false };
        var panel = new QuickReactPanel { Strip = strip, Veil = veil };
        button.Children.Add(
            new SceneObject("QuickReact")
            {
                ActiveSelf = false,
                Transform =
                {
                    AnchorMin = new(start, 1),
                    AnchorMax = new(start, 1),
                    Pivot = new(start, 0),
                    AnchoredPosition = new(0, Gap),
                    Size = strip.Transform.Size,
                },
                Components =
                {
                    new LayoutElement { IgnoresLayout = true },
                    new Canvas
                    {
                        OverridesSorting = true,
                        SortingLayer = SortingLayer.InGameLightbox,
                        SortingOrder = 2,
                    },
                    panel,
                },
                Children =
                {
                    new SceneObject("Veil") { Transform = { Size = new(2 * Theme.CanvasWidth, VeilHeight) }, Components = { veil } },
                    strip,
                },
            }
        );
        return panel;
    }

    public void Open()
    {
        var names = EmotesHelper.QuickReactEmotes;
        while (slots.Count < Slots)
            slots.Add(Slot.AddTo(Strip));
        for (var i = 0; i < Slots; i++)
            slots[i].Show(names.ElementAtOrDefault(i));
        Object.SetActive(true);
        Tweens.Kill(Strip.Transform);
        Strip.Transform.LocalScale = new(0.6f);
        Strip.Transform.ScaleTo(1, Seconds).Ease(Ease.OutSine);
        Veil.Transform.AnchoredPosition = new(0, (VeilHeight - Height) / 2 - Gap);
        Veil.Color = Veil.Color.WithAlpha(0);
        Veil.FadeTo(1, Seconds);
    }

    /// <summary>While nothing can be said, no emote stands out.</summary>
    public void Follow() =>
        Hold(EmotesHelper.AreEmotesDisabled ? -1 : slots.FindIndex(slot => slot.Emote is not null && IsOver(slot.Place)));

    protected override void WhenEnabled()
    {
        Fade(!EmotesHelper.AreEmotesDisabled);
        Listen(ChatEventsManager.GetEvent<bool>(ChatEventsManager.EventName.UpdateEmoteInteractable), Fade);
    }

    void Fade(bool canSpeak) => Strip.GetOrAdd<TransparencyGroup>().Alpha = canSpeak ? 1 : Theme.States.DisabledAlpha;

    /// <summary>Gives the emote that stood out.</summary>
    public string? Close()
    {
        var emote = holdingEmote?.Emote;
        Hold(-1);
        Object.SetActive(false);
        return emote;
    }

    /// <summary>Has an emote stand out, or none below 0.</summary>
    internal void Hold(int place)
    {
        var slot = slots.ElementAtOrDefault(place);
        if (slot == holdingEmote)
            return;
        holdingEmote?.StandOut(false);
        holdingEmote = slot;
        slot?.StandOut(true);
    }

    sealed class Slot(Transform place, SceneObject face, SceneObject circle, EmoteFace picture)
    {
        public Transform Place => place;

        public string? Emote { get; private set; }

        public static Slot AddTo(SceneObject strip)
        {
            var picture = new EmotePicture(EmoteSize);
            var circle = new SceneObject("Circle")
            {
                ActiveSelf = false,
                Transform = { Size = new(Circle) },
                Components =
                {
                    new RoundedImage
                    {
                        Color = Theme.Reef,
                        Radius = Corners.Pill,
                        OutlineColor = Theme.BrassLight,
                        OutlineWidth = 4,
                        Shadow = Theme.Rest,
                        TakesRays = false,
                    },
                },
            };
            var face = new SceneObject("Face") { Children = { circle, picture } };
            var slot = new SceneObject("Slot") { Transform = { Size = new(SlotWidth, Height) }, Children = { face } };
            strip.Children.Add(slot);
            return new(slot.Transform, face, circle, picture.Component);
        }

        public void Show(string? emote)
        {
            Emote = emote;
            place.Object.SetActive(emote is not null);
            if (emote is not null)
                picture.Show(emote);
        }

        public void StandOut(bool isHeld)
        {
            circle.SetActive(isHeld);
            face.Transform.ScaleTo(isHeld ? Growth : 1, Seconds);
            face.Transform.AnchoredMoveYTo(isHeld ? Rise : 0, Seconds);
        }
    }
}
