namespace Quorzel;

/// <summary>Shows one of two drawings of the word "new", by the side from which the language is read.</summary>
public sealed class NewLabel : Component
{
    public SceneObject? newLabelEn,
        newLabelAr;

    protected override void WhenEnabled()
    {
        newLabelAr!.SetActive(I18n.IsCurrentLangRTL());
        newLabelEn!.SetActive(!I18n.IsCurrentLangRTL());
    }
}
