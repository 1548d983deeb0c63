[assembly: GameModule<Quorzel.KoutBo6>(Colour = 0xFF17606B)]

namespace Quorzel;

/// <summary>Three against three. Whoever chooses picks two partners.</summary>
public sealed class KoutBo6 : KoutBo4
{
    const int Side = 3;

    public override string GetCurrentLB(bool suppressOwn)
    {
        var popup = base.GetCurrentLB(true);
        return GameStore.IAmPlaying() && GameStore.InState("partnering") && (int?)GameStore.Read("partner_chooser") == GameStore.GetMyIndex()
            && (GameStore.Read("partner_with")?.Count() ?? 0) < Side
            ? "KoutBo6ChoosePartnerPopUp"
            : popup;
    }
}
