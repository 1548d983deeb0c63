using Quorzel.Interface;

[assembly: Quorzel.Entry<Quorzel.RadioHeaderButton>(order: 20)]

namespace Quorzel;

/// <summary>Opens the radio. Tables have it in the menu at their side.</summary>
sealed class RadioHeaderButton : HeaderButton
{
    public override string Icon => "radio";

    public override bool IsAtStart => true;

    public override HeaderRole Role => HeaderRole.Radio;

    public override bool IsOffered => !ScreenStack.IsGame(OurSceneManager.GetActiveScene()) && QuorzelRadio.Instance?.IsAvailable() == true;

    public override SceneObject Build() => new Icon(Icon, Theme.Ivory) { Components = { new RadioIcon() } };

    public override void Press() => QuorzelRadio.Instance?.ShowPopUp();
}
