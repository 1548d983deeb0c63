namespace Quorzel.Rules.Physics;

/// <summary>Discs among obstacles. Contacts are found in the order of time, also within a step, so nothing passes through anything.</summary>
/// <param name="open">Half the measures of the part round the middle where no obstacle stands.</param>
public abstract class Plane<TDisc>(IReadOnlyList<TDisc> discs, IReadOnlyList<Obstacle> obstacles, Vec open)
    where TDisc : Disc
{
    /// <summary>In one step; a rack that is struck has many at once.</summary>
    const int MostContacts = 300;

    protected IReadOnlyList<TDisc> Discs => discs;

    /// <summary>Two discs touch.</summary>
    /// <param name="towards">From the first to the second.</param>
    protected abstract void Collide(TDisc first, TDisc second, Vec towards);

    protected abstract void Bounce(TDisc disc, Obstacle obstacle, Vec away);

    /// <summary>Lets all go straight on for so long, but for what they touch.</summary>
    protected void Advance(double seconds)
    {
        for (var contacts = 0; contacts < MostContacts; contacts++)
        {
            var next = Next(seconds);
            foreach (var disc in discs)
            {
                if (disc.IsMoving)
                    disc.Position += disc.Velocity * next.Time;
            }
            seconds -= next.Time;
            if (next.Disc == null)
                return;
            if (next.Other != null)
                Collide(next.Disc, next.Other, (next.Other.Position - next.Disc.Position).Unit);
            else
                Bounce(next.Disc, next.Obstacle!, next.Obstacle!.Away(next.Disc));
        }
    }

    Contact Next(double within)
    {
        var next = new Contact(within, null, null, null);
        for (var i = 0; i < discs.Count; i++)
        {
            var disc = discs[i];
            if (!disc.IsMoving)
                continue;
            for (var j = 0; j < discs.Count; j++)
            {
                var other = discs[j];
                if (j == i || other.IsGone || (j < i && other.IsMoving))
                    continue;
                if (
                    Obstacle.Meet(other.Position - disc.Position, other.Velocity - disc.Velocity, disc.Radius + other.Radius, next.Time)
                        is { } time
                    && (time < next.Time || next.Disc == null)
                )
                {
                    next = new(time, disc, other, null);
                }
            }
            if (IsInTheOpen(disc, next.Time))
                continue;
            foreach (var obstacle in obstacles)
            {
                if (obstacle.Meets(disc, next.Time) is { } time && (time < next.Time || next.Disc == null))
                    next = new(time, disc, null, obstacle);
            }
        }
        return next;
    }

    bool IsInTheOpen(TDisc disc, double within) =>
        Math.Abs(disc.Position.X) + disc.Radius + Math.Abs(disc.Velocity.X) * within < open.X
        && Math.Abs(disc.Position.Y) + disc.Radius + Math.Abs(disc.Velocity.Y) * within < open.Y;

    readonly record struct Contact(double Time, TDisc? Disc, TDisc? Other, Obstacle? Obstacle);
}
