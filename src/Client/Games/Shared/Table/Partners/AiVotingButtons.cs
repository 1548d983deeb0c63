/*
 * Lets a player rate his computer partner up or down during a hand, and points him to the buttons
 * once. CanVote decides for all three classes here: it shows or hides the two buttons and tells
 * VotingTip when its hint makes sense. The buttons share the sending of the vote and differ only
 * in icon, term and direction. Nothing here remembers the vote itself; the buttons are offered as
 * long as the game's list of remaining voters names the player.
 */
using Newtonsoft.Json.Linq;

[assembly: Quorzel.TableButton<Quorzel.LikePartnerButton>(Quorzel.ButtonGroup.MoreActions, order: 80)]
[assembly: Quorzel.TableButton<Quorzel.DislikePartnerButton>(Quorzel.ButtonGroup.MoreActions, order: 81)]

namespace Quorzel;

/// <summary>Two thumbs, by which a player says once in a game what he thinks of his computer partner.</summary>
abstract class AiVotingButtons : TableButton
{
    protected abstract bool IsUp { get; }

    public override bool IsOffered => CanVote;

    /// <summary>
    /// Settings, game and player must all agree, and a missing or differently typed value counts as
    /// no. With remaining voters [0, 2], the player at index 2 may vote and the one at index 1 may
    /// not.
    /// </summary>
    public static bool CanVote =>
        SignedIn.Settings is { tarneeb_ai_voting_buttons: true }
        && GameStore.Read("with_ai_partnering") is JValue { Value: true }
        && GameStore.IAmPlaying()
        && GameStore.InState("in_hand")
        && GameStore.Read("remaining_voters") is JArray voters
        && voters.Any(voter => (int)voter == GameStore.GetMyIndex());

    /// <summary>
    /// The thanks appear right after the vote is handed over, without looking at any result.
    /// </summary>
    public override void ButtonClicked()
    {
        GameStore.UpdateGameState(new JObject { ["action"] = "vote_on_ai", ["vote"] = IsUp ? "up" : "down" });
        ToastMessage.ShowText(I18n.T("games.with_ai_partner.voted"));
    }
}

sealed class LikePartnerButton : AiVotingButtons
{
    public override string Icon => "like";

    public override string Term => "games.with_ai_partner.like";

    protected override bool IsUp => true;
}

sealed class DislikePartnerButton : AiVotingButtons
{
    public override string Icon => "dislike";

    public override string Term => "games.with_ai_partner.dislike";

    protected override bool IsUp => false;
}

/// <summary>Tells once where one can vote, while the menu with the two thumbs is still closed.</summary>
sealed class VotingTip : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:state"];

    /// <summary>
    /// Whether voting is possible is asked first, so that a game without voting doesn't use up the
    /// hint. Once it is shown, the stored mark keeps it from appearing again.
    /// </summary>
    public override void Change()
    {
        if (!AiVotingButtons.CanVote || StorageHelper.ES3_Load(StorageHelper.AiVoteTooltip, "") != "")
            return;
        StorageHelper.ES3_Save(StorageHelper.AiVoteTooltip, "showed");
        ToastMessage.ShowText(I18n.T("games.with_ai_partner.vote_tip"));
    }
}
