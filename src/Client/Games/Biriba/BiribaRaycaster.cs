namespace Quorzel;

/// <summary>Cards may be put in order whatever the table waits for.</summary>
public sealed class BiribaRaycaster : MeldRaycaster
{
    public override bool MeldsSwell => !GameStore.IsBiriba();

    public override bool CanPlayWithCards(string state) => true;
}
