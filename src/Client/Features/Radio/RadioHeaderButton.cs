using Quorzel.Interface;

[assembly: Quorzel.Entry<Quorzel.RadioHeaderButton>(order: 20)]

namespace Quorzel;

/// <summary>Opens the radio.</summary>
sealed class RadioHeaderButton : HeaderButton
{
    public override string Icon => "radio";

    public override string Term => "ingame.radio";

    public override bool IsAtStart => true;

    public override HeaderRole Role => HeaderRole.Radio;

    public override bool IsOffered => QuorzelRadio.Instance?.IsAvailable() == true;

    public override SceneObject Build() => new Icon(Icon, Theme.Ivory) { Components = { new RadioIcon() } };

    public override void Press() => QuorzelRadio.Instance?.ShowPopUp();
}
