using System.Runtime.CompilerServices;

namespace Quorzel;

public sealed partial class UniduxWrapper
{
    /// <summary>
    /// Calls back with the selected value at once, and after each action of either kind that may have changed it,
    /// until the component is disabled: call it in WhenEnabled.
    /// </summary>
    /// <param name="onlyNew">
    /// The same object again is no news. For lists and objects that reducers replace as a whole, never change in place:
    /// what the callback draws stays through all other actions.
    /// </param>
    public static void Follow<TValue>(Component component, Func<State, TValue> selector, Action<TValue> callback, bool onlyNew = false)
    {
        var follower = new Follower<TValue>(selector, callback, onlyNew);
        component.UntilDisabled(StateSubject.Subscribe(follower.Take).Dispose);
        component.UntilDisabled(Subject.Subscribe(publication => follower.Take(publication.State)).Dispose);
        follower.Take(State);
    }

    sealed class Follower<TValue>(Func<State, TValue> selector, Action<TValue> callback, bool onlyNew)
    {
        /// <summary>Reducers change lists and slices in place: they may have changed though they are still the same.</summary>
        readonly bool changesInside =
            !onlyNew && typeof(TValue) != typeof(string) && RuntimeHelpers.IsReferenceOrContainsReferences<TValue>();

        TValue? last;
        bool hasStarted,
            isCalling;

        public void Take(State state)
        {
            var value = selector(state);
            // What the callback itself dispatches must not call it forever.
            if (hasStarted && (isCalling || !changesInside) && IsLast(value))
                return;
            (last, hasStarted) = (value, true);
            var wasCalling = isCalling;
            isCalling = true;
            Guard.Run(callback, value);
            isCalling = wasCalling;
        }

        bool IsLast(TValue value) => ReferenceEquals(value, last) || EqualityComparer<TValue>.Default.Equals(value, last);
    }
}
