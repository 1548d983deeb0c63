using Quorzel.Models;

namespace Quorzel;

public abstract partial class ClubsReducer
{
    /// <summary>The player's record says which club is the player's own, and whatever changes it there changes it here.</summary>
    public sealed class OwnClub : ReducerBase<State, SettingsReducer.Action>
    {
        public override State Reduce(State state, SettingsReducer.Action action)
        {
            var isNews =
                action.ActionType
                is SettingsReducer.ActionType.UpdateUser
                    or SettingsReducer.ActionType.MergeUser
                    or SettingsReducer.ActionType.UpdateUserGroup;
            if (isNews)
                Take(state.GetState<ClubsState>(), action.User?.group ?? action.myGroup);
            return state;
        }

        /// <summary>The list has the player's own club first, also if it was loaded before he came into it.</summary>
        static void Take(ClubsState clubs, Group? own)
        {
            if (own is not null && own.id != clubs.myClubID && clubs.clubsList is { } others)
                clubs.clubsList = [own, .. others.Where(club => club.id != own.id)];
            clubs.myClubID = own?.id ?? -1;
        }
    }
}
