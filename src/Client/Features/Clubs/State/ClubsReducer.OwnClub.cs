namespace Quorzel;

public abstract partial class ClubsReducer
{
    /// <summary>The player's record says which club is the player's own, and whatever changes it there changes it here.</summary>
    public sealed class OwnClub : ReducerBase<State, SettingsReducer.Action>
    {
        public override State Reduce(State state, SettingsReducer.Action action)
        {
            var isNews = action.ActionType is SettingsReducer.ActionType.UpdateUser or SettingsReducer.ActionType.MergeUser or SettingsReducer.ActionType.UpdateUserGroup;
            if (isNews)
                state.GetState<ClubsState>().myClubID = (action.User?.group ?? action.myGroup)?.id ?? -1;
            return state;
        }
    }
}
