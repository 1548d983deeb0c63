using System.Globalization;
using System.Numerics;
using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.Estimation>(Colour = 0xFF24657F)]

namespace Quorzel;

/// <summary>Everybody says how many tricks he will take, and wants exactly so many. The highest bidder names the trump.</summary>
public sealed partial class Estimation : Vavader
{
    public override IEnumerable<TableChoice> Choices =>
        SignedIn.Settings is { show_estimation_mini_bola: true } ? [new("num_rounds", 10, 18) { Usual = 18 }] : [];

    const int Rounds = 18,
        FewRounds = 10;

    /// <summary>Playing without one has a picture too.</summary>
    public override string TrumpSuit => GameStore.Read("hs.tarneeb").ToText();

    /// <summary>In the last rounds the trump is given, and seen before anybody has estimated.</summary>
    public override string? FixedContract =>
        GameStore.Read("suit_to_follow") is { HasValues: false, Type: not JTokenType.Null } && GameStore.Read("hs.bid", 0).ToText() == "0"
            ? ""
            : null;

    public override bool ShowsCardBacks => false;

    /// <summary>The round stands beside the player's picture.</summary>
    public override TableLayout Arrange(TableLayout usual)
    {
        var higher =
            usual.IsWide ? 0
            : usual.IsShort ? -8
            : 36;
        return usual.WithoutOwnName with { Sign = usual.Sign + new Vector2(0, higher) };
    }

    public override JObject? ChosenOptions =>
        new()
        {
            ["num_rounds"] = int.TryParse(
                StorageHelper.ReadStorage(StorageHelper.EstimationRoundsOption),
                CultureInfo.InvariantCulture,
                out var rounds
            )
                ? rounds
                : Rounds,
        };

    public override int FirstRound => 1;

    public override bool IsShort => base.IsShort || (int)GameStore.Read("num_rounds", Rounds) == FewRounds;

    /// <summary>It is told in the columns.</summary>
    public override bool TellsRoundLabel => false;

    public override string GetCurrentLB(bool suppressOwn)
    {
        var common = base.GetCurrentLB(false);
        if (!GameStore.IAmPlaying())
            return common;
        var isNext = (int)GameStore.Read("hs.next_bidder", -1) == GameStore.GetMyIndex();
        var isConfirming = (bool)GameStore.Read("confirmation", false);
        return GameStore.Read("state").ToText() switch
        {
            "blind_dashing" => IsMine("made_dash_call") ? "EstimationDashCallWaiting" : "DashCallOrBidPopUp",
            "hand_more" or "avoiding" or "estimation" when isNext && isConfirming => "EstimationConfirmationBidPopUp",
            "hand_more" when isNext => "EstimationBidPopUp",
            "avoiding" when IsMine("hs.ask_for_avoid") && !IsMine("hs.avoiding") => "AvoidOrRedealPopUp",
            "estimation" when isNext => GameStore.Exists("suit_to_follow") ? "EstimationSuperCallPopUp" : "ChooseYourEstimationPopUp",
            _ => common,
        };
    }

    public override void PlaySounds(bool suppressOwn)
    {
        base.PlaySounds(true);
        switch (GameStore.ReadOld("state").ToText())
        {
            case "blind_dashing" when GameStore.HasChanged("hs.blind_dash"):
                PlayGameSound("estimation_dash", false, 0);
                break;
            case "avoiding" when GameStore.HasChanged("hs.avoiding"):
                PlayGameSound("estimation_avoid", false, 0);
                break;
            case "estimation"
                when GameStore.ReadFromArray($"hs.estimations.{LastToSpeak(0)}", -1) is JValue { Type: JTokenType.Integer } said
                    && (int)said >= 0:
                PlayGameSound("tarneeb_" + said.ToText(), true, 0);
                break;
            case "hand_more" when HasBidChanged:
                PlayGameSound("tarneeb_" + GameStore.Read("hs.bid").ToText(), true, 0);
                break;
            case "hand_more" when GameStore.HasChanged("hs.doubled"):
                PlayGameSound("baloot_double_2", false, 0);
                break;
            case "hand_more" when GameStore.HasChanged("hs.num_passes"):
                PlayGameSound("pass", false, 0);
                break;
        }
    }

    public override void ActionBubble()
    {
        if (GameStore.HasChanged("hs.next_bidder"))
            ShowCall();
        if (!GameStore.WasInState("avoiding") || !GameStore.HasChanged("hs.avoiding"))
            return;
        for (var seat = 0; seat < 4; seat++)
        {
            if ((bool)GameStore.ReadFromArray($"hs.avoiding.{seat}", false)!)
                EmitActionBubble(I18n.TFixer("Avoid"), seat, "text");
        }
    }

    static bool HasBidChanged => GameStore.HasChanged("hs.bid") || GameStore.HasChanged("hs.bid_suit");

    static int LastToSpeak(int nobody) => (int)GameStore.ReadOld("hs.next_bidder", nobody);

    static bool IsMine(string flags) => (bool)GameStore.ReadFromArray($"{flags}.{GameStore.GetMyIndex()}", false)!;

    void ShowCall()
    {
        if (GameStore.WasInState("blind_dashing"))
        {
            if (LastToSpeak(-1) is >= 0 and var seat && GameStore.Exists("hs.blind_dash"))
                EmitActionBubble(
                    I18n.TFixer(
                        "games.estimation." + ((bool)GameStore.ReadFromArray($"hs.blind_dash.{seat}", false)! ? "dash_call" : "bid")
                    ),
                    seat,
                    "text"
                );
        }
        else if (GameStore.WasInState("hand_more"))
        {
            if (HasBidChanged)
                EmitActionBubble(
                    GameStore.Read("hs.bid").ToText(),
                    (int)GameStore.Read("hs.bidder", 0),
                    "mixed",
                    GameStore.Read("hs.bid_suit").ToText()
                );
            else if ((int)GameStore.Read("hs.bidder", -1) != LastToSpeak(0))
                EmitActionBubble(I18n.TFixer("games.pass"), LastToSpeak(0), "text");
        }
    }
}
