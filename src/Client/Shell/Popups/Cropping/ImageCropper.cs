/*
 * Lets a picture be moved and enlarged behind a round mask, and hands back the square below the
 * frame as a new texture. Build wires the controls, and OnPopupLoaded brings the parameters,
 * without which Scale cannot be computed. From then on dragging, the wheel and the slider all end
 * in Place, which sizes the picture and keeps it over the frame. Confirm cuts the square and
 * reports it, while a dismissal without it reports none.
 */
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

[assembly: Template<Quorzel.ImageCropper>("ImageCropper")]

namespace Quorzel;

/// <summary>The picture below a round frame: dragged to its place, and enlarged by the slider or the wheel.</summary>
sealed class ImageCropper : PopupRenderer<CropParameters>, ITemplate, IDragHandler, IScrollHandler
{
    const float FrameSize = 640,
        LargestZoom = 4,
        WheelStep = 0.2f;

    CropParameters? parameters;
    bool isConfirmed;

    public required Image Picture { get; init; }
    public required Slider Zoom { get; init; }

    /// <summary>Units of the canvas for a pixel.</summary>
    float Scale => FrameSize / Math.Min(parameters!.Picture.Width, parameters.Picture.Height) * Zoom.Value;

    public static SceneObject Build()
    {
        // The picture takes no rays, so that drags and wheel turns reach the frame, which carries
        // the cropper.
        var picture = new Image { TakesRays = false };
        var zoom = new ValueSlider("Zoom") { Component = { Min = 1, Max = LargestZoom } };
        zoom.Component.SetSilently(1);
        var cropper = new ImageCropper { Picture = picture, Zoom = zoom.Component };
        return new PopupPanel("ImageCropper", null)
        {
            Children =
            {
                PopupPanel.Header("crop.title"),
                new SceneObject("Middle")
                {
                    Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } },
                    Children =
                    {
                        new SceneObject("Frame")
                        {
                            Transform = { Size = new(FrameSize) },
                            Components =
                            {
                                new RoundedImage { Color = Theme.Night, Radius = Corners.Pill },
                                new ShapeMask(),
                                cropper,
                                new LayoutElement { PreferredWidth = FrameSize, PreferredHeight = FrameSize },
                            },
                            Children = { new SceneObject("Picture") { Components = { picture } } },
                        },
                    },
                },
                zoom,
                PopupPanel.Buttons(
                    new DesignButton("Done") { Term = "confirm", Clicked = { cropper.Confirm } },
                    new DesignButton("Cancel")
                    {
                        Term = "cancel",
                        Style = ButtonStyle.Outline,
                        Clicked = { static () => PopupsScheduler.Dismiss("image_cropper") },
                    }
                ),
            },
        };
    }

    public override void OnPopupLoaded(CropParameters parameters)
    {
        this.parameters = parameters;
        Picture.Sprite = new Sprite(parameters.Picture);
        // Placing the picture again where it is gives it the new size, and pulls it back if
        // zooming out would bare an edge.
        Zoom.ValueChanged.AddListener(_ => Place(Picture.Transform.AnchoredPosition));
        Place(Vector2.Zero);
    }

    public override void OnPopupDismissed()
    {
        if (!isConfirmed)
            parameters!.OnComplete(null, false);
    }

    public void OnDrag(PointerEvent pointer)
    {
        // Both ends of the movement are turned into local units before they are subtracted, so the
        // picture keeps up with the pointer at any canvas scale.
        var (from, to) = (
            Transform.ToLocal(Camera.ScreenToWorld(pointer.Position - pointer.Delta)),
            Transform.ToLocal(Camera.ScreenToWorld(pointer.Position))
        );
        Place(Picture.Transform.AnchoredPosition + new Vector2(to.X - from.X, to.Y - from.Y));
    }

    /// <summary>
    /// One event is one step of 0.2, however far the wheel turned; a purely sideways scroll has
    /// sign 0 and changes nothing.
    /// </summary>
    public void OnScroll(PointerEvent pointer) => Zoom.Value += Math.Sign(pointer.Scroll.Y) * WheelStep;

    /// <summary>The frame is never empty.</summary>
    void Place(Vector2 at)
    {
        var size = new Vector2(parameters!.Picture.Width, parameters.Picture.Height) * Scale;
        // How far the picture may move from the middle each way. At zoom 1 a picture of 1600 by
        // 1200 measures about 853 by 640, so it can move some 107 units sideways and none up or
        // down.
        var free = (size - new Vector2(FrameSize)) / 2;
        Picture.Transform.Size = size;
        Picture.Transform.AnchoredPosition = Vector2.Clamp(at, -free, free);
    }

    void Confirm()
    {
        // Has to be set before Dismiss, or OnPopupDismissed would report a cancellation as well.
        isConfirmed = true;
        // Cut while the popup is still open, since it depends on the slider and the picture's
        // position.
        var part = Part();
        PopupsScheduler.Dismiss("image_cropper");
        parameters!.OnComplete(part, true);
    }

    Texture Part()
    {
        var source = parameters!.Picture;
        // The frame's side in pixels of the picture: for 1600 by 1200 it is 1200 at zoom 1 and 600
        // at zoom 2.
        var side = (int)MathF.Round(FrameSize / Scale);
        // A picture moved right shows a part further left, hence the -1. Upward movement shows a
        // lower part, and pixel rows count downward, so y keeps its sign. In the example above,
        // moving right by 106.7 at scale 0.533 puts the middle at 800 - 200 = 600, and left
        // becomes 0.
        var middle = new Vector2(source.Width, source.Height) / 2 + new Vector2(-1, 1) * Picture.Transform.AnchoredPosition / Scale;
        // Rounding could put the square a pixel outside the picture, so it is clamped.
        var left = Math.Clamp((int)MathF.Round(middle.X - side / 2f), 0, source.Width - side);
        var top = Math.Clamp((int)MathF.Round(middle.Y - side / 2f), 0, source.Height - side);
        // Nobody sees it larger than here, and a photo in all its fineness would be too much to send.
        var kept = Math.Min(side, (int)FrameSize);
        // A side of 1200 is reduced to 640, while one of 300 stays 300 and is not enlarged.
        using var part = SKSurface.Create(new SKImageInfo(kept, kept));
        part.Canvas.DrawImage(
            source.Image,
            SKRect.Create(left, top, side, side),
            SKRect.Create(kept, kept),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
        );
        // The snapshot outlives the surface, which is disposed on return.
        return new Texture(part.Snapshot());
    }
}
