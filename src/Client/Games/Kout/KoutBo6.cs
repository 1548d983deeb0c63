[assembly: GameModule<Quorzel.KoutBo6>(Colour = 0xFF17606B)]

namespace Quorzel;

/// <summary>Three against three. Whoever chooses picks two partners.</summary>
public sealed class KoutBo6 : KoutBo4
{
    public override int CompetitionSeats => 6;

    public override IEnumerable<TableChoice> Choices => [];

    public override string? Table => LoadGame.GetGameTemplateName();

    public override GamesOrientationInfo Orientation(string name) => new(name, OrientationMode.Portrait, IsInNewSystem: false);

    public override TableSizes? Sizes => TableSizes.AcrossWidth;

    public override string GetCurrentLB(bool suppressOwn)
    {
        var popup = base.GetCurrentLB(true);
        return IsChoosingPartners() ? "KoutBo6ChoosePartnerPopUp" : popup;
    }
}
