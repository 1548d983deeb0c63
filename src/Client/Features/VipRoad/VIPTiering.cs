/*
 * Keeps the state of the VIP road and lets others read and change it. Two messages from the
 * server, one with full details and one with a new balance, are read in AtLoad and passed to the
 * Update methods; these dispatch an action, and the Reducer writes the slice. The card calls two
 * of those methods itself, after a claim and after drawing. AtLoad registers the reducer before
 * the handlers, so that a message finds it in place.
 */
using System.Globalization;

[assembly: AtLoad<Quorzel.VIPTiering.VIPTiering>]

namespace Quorzel.VIPTiering;

/// <summary>The player's place on the VIP road, as the server has told it last.</summary>
public abstract class VIPTiering : IAtLoad
{
    /// <summary>
    /// Apply matches the first three by the type of the payload too: an int in place of the long
    /// for SetMilestone, for instance, is passed over without an error.
    /// </summary>
    enum ActionType
    {
        UpdateDetails,
        UpdateBalance,
        SetMilestone,
        MarkRendered,
    }

    static VIPTieringState Slice => UniduxWrapper.State.GetState<VIPTieringState>();

    public static VIPDetails? Details => Slice.VIPDetails;

    /// <summary>The milestone that the player is on the way to, and its place on the road.</summary>
    public static (Milestone Milestone, int Index)? Current =>
        Details is { vip_road: { } road } details
        && road.milestones.FindIndex(milestone => milestone.id == details.next_milestone_id) is >= 0 and var index
            ? (road.milestones[index], index)
            : null;

    public static bool DetailsAvailable(long userId) => Slice.VIPDetails is not null && Slice.OwnerUserId == userId;

    public static void UpdateVIPDetails(VIPDetails value) => UniduxWrapper.Dispatch(ActionType.UpdateDetails, value);

    public static void UpdateTokensBalance(long value, bool skipVipRequest, long nextMilestoneId) =>
        UniduxWrapper.Dispatch(ActionType.UpdateBalance, (value, skipVipRequest, nextMilestoneId));

    /// <summary>Goes on past a milestone that was claimed. After the last the road begins anew.</summary>
    public static void UpdateCurrentMilestone(long currentMilestoneID)
    {
        // With ids 10, 20 and 30 and 30 claimed, (2 + 1) % 3 = 0 makes 10 the next. An id that is
        // not found gives -1 and so leads to the first as well.
        if (Details?.vip_road?.milestones is { Count: > 0 } milestones)
            UniduxWrapper.Dispatch(
                ActionType.SetMilestone,
                milestones[(milestones.FindIndex(milestone => milestone.id == currentMilestoneID) + 1) % milestones.Count].id
            );
    }

    public static void UpdateLastRenderedTokens() => UniduxWrapper.Dispatch(ActionType.MarkRendered, true);

    /// <summary>
    /// Whole points only: with 100 tokens to a point, 250 tokens give 2. Without details, or with a
    /// point of zero tokens, the answer is 0.
    /// </summary>
    public static long PointsFromTokens(long tokens) => Details is { vip_point_in_tokens: > 0 and var point } ? tokens / point : 0;

    public static void AtLoad()
    {
        UniduxWrapper.RegisterReducer(new Reducer());
        MuxReceiver.Handle("vipRoadDetails", frame =>
        {
            if (Json.Read<VIPDetails>(frame[1]) is { } details)
                UpdateVIPDetails(details);
        });
        MuxReceiver.Handle("vipTokensBalanceUpdate", frame =>
        {
            var (skips, next) = (
                bool.Parse(frame[1]["skip_vip_request"].ToText()),
                long.Parse(frame[1]["next_milestone_id"].ToText(), CultureInfo.InvariantCulture)
            );
            if (long.TryParse(frame[1]["new_tokens_balance"].ToText(), CultureInfo.InvariantCulture, out var balance))
                UpdateTokensBalance(balance, skips, next);
        });
    }

    sealed class Reducer : TypedReducer<ActionType>
    {
        protected override void Apply(State state, ActionType type, object? payload)
        {
            var slice = state.GetState<VIPTieringState>();
            switch (type)
            {
                case ActionType.UpdateDetails when payload is VIPDetails details:
                    (slice.VIPDetails, slice.OwnerUserId) = (details, SignedIn.User?.id ?? 0);
                    // Both start out equal, so fresh details are not shown as a gain.
                    slice.TokensBalance = slice.LastRenderedTokens = details.tokens_balance;
                    break;
                case ActionType.UpdateBalance when payload is (long balance, bool skips, long next):
                    slice.TokensBalance = balance;
                    // The details are changed in place, so whoever holds them sees the new values.
                    if (slice.VIPDetails is { } known)
                        (known.tokens_balance, known.skip_vip_request, known.next_milestone_id) = (balance, skips, next);
                    break;
                case ActionType.SetMilestone when payload is long id:
                    // The details are there, as UpdateCurrentMilestone dispatches this only after
                    // it has found milestones in them.
                    slice.VIPDetails!.next_milestone_id = id;
                    break;
                case ActionType.MarkRendered:
                    slice.LastRenderedTokens = slice.TokensBalance;
                    break;
            }
        }
    }
}
