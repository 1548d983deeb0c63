using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.Kasra>(Colour = 0xFFA0182C)]
[assembly: GameModule<Quorzel.KasraPartner>(Colour = 0xFFA0182C)]

namespace Quorzel;

/// <summary>The five contracts of Trix, and one with a trump that the owner of the kingdom names.</summary>
public class Kasra : Trix
{
    public override IEnumerable<TableChoice> Choices => [];

    public override bool AsksForFeedback => true;

    static readonly string[] TarneebS = ["hearts", "spades", "diamonds", "clubs"];

    public override string ContractTerm => "ingame.trump";

    public override string? FixedContract => "";

    public override string? Table => LoadGame.GetGameTemplateName();

    public override GamesOrientationInfo Orientation(string name) => new(name, OrientationMode.Portrait, IsInNewSystem: false);

    public override TableSizes? Sizes => TableSizes.AcrossWidth;

    public override bool ShowsCardBacks => false;

    public override bool UsePreSummaryPopup => false;

    static int? Trump => (int?)GameStore.Read("hs.tarneeb");

    static bool IsTrumpNamed => GameStore.WasInState("hand_more") && Trump is not null;

    /// <summary>The trump, once it may be named.</summary>
    public override bool ShowsContract =>
        GameStore.InState(["hand_more", "in_hand"]) && GameStore.Read("current_hand").ToText().Split(':')[^1] is "Vavader" or "tarneeb";

    public override string GetHandName() => base.GetHandName() is var name && name == "Ltoosh" ? "Latsheen" : name;

    public override string GetCurrentLB(bool suppressOwn)
    {
        var popup = base.GetCurrentLB(false);
        if (!GameStore.IAmPlaying() || suppressOwn || !GameStore.InState("hand_more"))
            return popup;
        var isBidOver = (GameStore.Read("hs.finished_bidding") ?? new JArray()).All(isFinished => (bool)isFinished);
        return isBidOver && (int)GameStore.Read("hs.bidder", -1) == GameStore.GetMyIndex() && Trump is null ? "TarneebPopUp" : popup;
    }

    public override void ActionBubble()
    {
        base.ActionBubble();
        if (IsTrumpNamed)
            EmitActionBubble(Trump.ToString()!, (int)GameStore.Read("hs.bidder", -1), "image");
    }

    public override void PlaySounds(bool suppressOwn)
    {
        base.PlaySounds(false);
        if (!suppressOwn && IsTrumpNamed)
            PlayGameSound(TarneebS[Trump!.Value], true, 0);
    }
}

public sealed class KasraPartner : Kasra
{
    public override JObject? PlayerHandScore(int playerIndex) => TrixTeams.ScoreOf(playerIndex);

    protected override List<JToken> Row(JToken hand, int index) => TeamRow(hand, index);
}
