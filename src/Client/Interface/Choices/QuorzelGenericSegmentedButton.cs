using System.Globalization;
using System.Numerics;

namespace Quorzel;

/// <summary>Options in one bar, with labels or pictures that grow and brighten when they are chosen.</summary>
public sealed class QuorzelGenericSegmentedButton : OptionButtons
{
    const float ChosenText = 1.25f,
        ChosenImage = 1.4f;

    public TextLabel[] segmentTexts = [];
    public Image[] segmentImages = [];
    public bool usesImage;

    /// <summary>Shows both, as far as the template does.</summary>
    public bool usesActive;

    public void ChangeOptions(string[] options)
    {
        for (var i = 0; i < Math.Min(options.Length, segmentButtons.Length); i++)
            segmentTexts[i].Text = options[i];
    }

    public void ChangeOptions(int[] options) => ChangeOptions(Texts(options));

    public void Offer(int[] options, int start, Action<int> callBack) => Offer(Texts(options), start, callBack);

    /// <summary>Shows just these options, one of them chosen, and binds them. It must be seen by then.</summary>
    public void Offer(string[] options, int start, Action<int> callBack)
    {
        ChangeOptions(options);
        for (var i = 0; i < segmentButtons.Length; i++)
            segmentButtons[i].Object.SetActive(i < options.Length);
        currentIndex = start;
        OnValueChange(callBack);
    }

    protected override void WhenStarted()
    {
        if (usesActive)
            return;
        foreach (var image in segmentImages)
            image.Object.SetActive(usesImage);
        foreach (var text in segmentTexts)
            text.Object.SetActive(!usesImage);
    }

    static string[] Texts(int[] options) => Array.ConvertAll(options, static option => option.ToString(CultureInfo.InvariantCulture));

    protected override bool HasOption(int index) => base.HasOption(index) && segmentTexts.ElementAtOrDefault(index) != null;

    protected override void Restyle(float seconds)
    {
        if (usesActive || usesImage)
            Restyle(segmentImages, ChosenImage, seconds);
        if (usesActive || !usesImage)
            Restyle(segmentTexts, ChosenText, seconds);
    }

    void Restyle(Graphic[] items, float chosenSize, float seconds)
    {
        for (var i = 0; i < items.Length; i++)
        {
            var item = items[i];
            if (!item.Object.ActiveSelf)
                continue;
            var color = i == currentIndex ? DesignConsts.WHITE : DesignConsts.WHITE_ALPHA;
            var size = i == currentIndex ? chosenSize : 1;
            // What was mirrored to stay readable stays so.
            var scale = new Vector3(MathF.CopySign(size, item.Transform.LocalScale.X), size, size);
            if (seconds > 0)
            {
                item.ColorTo(color, seconds);
                item.Transform.ScaleTo(scale, seconds);
            }
            else
                (item.Color, item.Transform.LocalScale) = (color, scale);
        }
    }
}
