using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.Tito>(Colour = 0xFF1B7A66)]
[assembly: Quorzel.DropRules<Quorzel.TitoRaycaster>("Tito")]

namespace Quorzel;

/// <summary>Baloot with a third contract, "tito", in which every suit ranks as if it were trump. Nobody can break a rule.</summary>
public sealed class Tito : Baloot
{
    public override bool ShowsCardBacks => false;

    protected override string PopupsOf => "Tito";

    public override bool ShowCardStylePopup() => false;

    public override bool HasQoyod => false;

    public override bool AsksForFeedback => false;

    public override JObject? ChosenOptions => null;

    public override bool CanQaid() => false;
}

/// <summary>Cards go to the trick by dragging or a double tap.</summary>
public sealed class TitoRaycaster : RaycasterGame
{
    public override bool DoubleClickOption => true;
}
