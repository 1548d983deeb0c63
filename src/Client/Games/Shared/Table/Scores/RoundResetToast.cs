namespace Quorzel;

/// <summary>Tells that the cards are dealt anew, as long as the state says so.</summary>
public class RoundResetToast : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:hs:stacks", "change:gs:hs:player_turn"];

    public override void Change()
    {
        if ((bool)GameStore.Read("reseted_round", false))
            ToastMessage.ShowText(I18n.T("ingame.round_reset"));
    }
}
