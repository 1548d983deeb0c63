using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Has the player choose the part of a picture that a round frame will show.</summary>
public sealed class ImageCropController : Component
{
    const string PopupId = "image_cropper";

    /// <param name="onComplete">Told the square part, or none and false if the player changed his mind. Not called while another picture is being cut.</param>
    public void Crop(Texture texture2D, Action<Texture?, bool> onComplete)
    {
        if (!PopupsScheduler.ContainsPopup(PopupId))
            StartCropping(texture2D, onComplete);
    }

    public void StartCropping(Texture texture2D, Action<Texture?, bool> onComplete) =>
        PopupsScheduler.Show(
            new BasePopup<CropParameters>(PopupId)
            {
                TemplatePath = "ImageCropper",
                Parameters = new() { Picture = texture2D, OnComplete = onComplete },
            }
        );
}

public sealed class CropParameters
{
    public Texture Picture { get; set; } = null!;
    public Action<Texture?, bool> OnComplete { get; set; } = null!;
}
