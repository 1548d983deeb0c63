using Quorzel.Interface;

[assembly: Quorzel.TableButton<Quorzel.RadioGameButton>(Quorzel.ButtonGroup.Menu, order: 30)]

namespace Quorzel;

/// <summary>Leads from a table to the radio, and is lit while it plays.</summary>
public sealed class RadioGameButton : TableButton
{
    public override string Icon => "radio";

    public override string Term => "ingame.radio";

    public override bool IsOffered => QuorzelRadio.Instance?.IsAvailable() == true;

    public override void ButtonClicked() => QuorzelRadio.Instance?.ShowPopUp();

    protected override void WhenEnabled()
    {
        if (QuorzelRadio.Instance is { } radio)
            Listen(radio.Changed, Follow);
        Follow();
    }

    void Follow() => Object.Find("Icon")!.Get<Image>()!.Color = QuorzelRadio.Instance?.IsOn == true ? Theme.Mint : Theme.Brass;
}
