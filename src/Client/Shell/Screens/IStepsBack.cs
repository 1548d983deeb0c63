namespace Quorzel;

/// <summary>For a screen that has pages of its own, or something to ask, before "back" leaves it. The newer router asks <see cref="IQuorzelRouteRenderer.ShouldLeaveRoute"/>.</summary>
public interface IStepsBack
{
    /// <summary>True when the screen has taken the step itself.</summary>
    /// <param name="leave">Leaves the screen, now or later.</param>
    bool StepBack(Action leave);
}
