namespace Quorzel.LocalServer.Tables.Pool;

/// <summary>Where whoever is in turn may put the cue ball.</summary>
enum InHand
{
    No,
    Kitchen,
    Anywhere,
}

/// <summary>What a shot means.</summary>
/// <param name="Foul">The name of what was wrong with it.</param>
sealed record Verdict(string? Foul, bool GoesOn)
{
    public int Winner { get; init; } = EightBall.Nobody;

    /// <summary>Who owns the solids from now on.</summary>
    public int Solids { get; init; } = EightBall.Nobody;

    public bool RacksAgain { get; init; }
}

/// <summary>The rules of eight-ball for one rack. Both seats are 0 and 1.</summary>
sealed class EightBall(int breaker)
{
    public const int Nobody = -1,
        Eight = 8;

    /// <summary>So many balls must reach a cushion in a break that pots none.</summary>
    const int SpreadInBreak = 4;

    public int Turn { get; private set; } = breaker;

    public bool IsBreak { get; private set; } = true;

    public InHand InHand { get; private set; } = InHand.Kitchen;

    /// <summary>Who owns the solids; nobody on an open table.</summary>
    public int Solids { get; private set; } = Nobody;

    public List<int> Potted { get; private set; } = [];

    public int? CalledPocket { get; private set; }

    public string? Foul { get; private set; }

    public int Winner { get; private set; } = Nobody;

    /// <summary>The break did not count.</summary>
    public bool MustRack { get; private set; }

    /// <summary>Only the eight is left to whoever is in turn, and he has not said where it is to go.</summary>
    public bool MustCall => CalledPocket is null && IsCleared(Turn);

    public static bool IsSolid(int ball) => ball < Eight;

    /// <summary>Whether whoever is in turn may hit this ball first.</summary>
    public bool MayHit(int ball) =>
        Solids == Nobody ? ball != Eight
        : ball == Eight ? IsCleared(Turn)
        : OwnerOf(ball) == Turn;

    public void Call(int pocket) => CalledPocket = pocket;

    public Verdict Judge(ShotStory shot)
    {
        var potted = shot.Potted.Where(one => one.Ball != 0).ToList();
        if (IsBreak)
        {
            if (potted.Any(one => one.Ball == Eight))
                return new("eight_on_break", !shot.IsCueBallPotted) { RacksAgain = true };
            if (shot.IsCueBallPotted)
                return new("cue_ball_potted", false);
            return potted.Count > 0 || shot.SpreadTo >= SpreadInBreak
                ? new(null, potted.Count > 0)
                : new("weak_break", false) { RacksAgain = true };
        }

        var foul =
            shot.IsCueBallPotted ? "cue_ball_potted"
            : shot.FirstHit == 0 ? "no_ball_hit"
            : !MayHit(shot.FirstHit) ? "wrong_ball_hit"
            : potted.Count == 0 && !shot.ReachedCushion ? "no_cushion"
            : null;
        if (potted.Find(one => one.Ball == Eight) is { Ball: Eight } eight)
        {
            foul =
                !IsCleared(Turn) ? "eight_too_early"
                : eight.Pocket != CalledPocket ? foul ?? "eight_elsewhere"
                : foul;
            return new(foul, false) { Winner = foul is null ? Turn : 1 - Turn };
        }
        if (foul is not null || potted.Count == 0)
            return new(foul, false);
        if (Solids != Nobody)
            return new(null, potted.Any(one => OwnerOf(one.Ball) == Turn));
        return new(null, true) { Solids = IsSolid(potted[0].Ball) ? Turn : 1 - Turn };
    }

    public void Take(ShotStory shot) => Take(shot, Judge(shot));

    void Take(ShotStory shot, Verdict verdict)
    {
        Potted.AddRange(shot.Potted.Select(one => one.Ball).Where(ball => ball != 0));
        (Foul, MustRack, Winner) = (verdict.Foul, verdict.RacksAgain, verdict.Winner);
        if (verdict.Solids != Nobody)
            Solids = verdict.Solids;
        Pass(verdict.GoesOn, isFoul: verdict.Foul is not null);
    }

    public EightBall Copy()
    {
        var copy = (EightBall)MemberwiseClone();
        copy.Potted = [.. Potted];
        return copy;
    }

    /// <summary>How things will stand after a shot that has been judged, as far as anybody can plan.</summary>
    public EightBall After(Verdict verdict, ShotStory shot)
    {
        var next = Copy();
        next.Take(shot, verdict);
        return next;
    }

    public void RunOut()
    {
        Foul = "time_over";
        Pass(goesOn: false, isFoul: true, hasShot: false);
    }

    public void ForgetFoul() => Foul = null;

    void Pass(bool goesOn, bool isFoul, bool hasShot = true)
    {
        InHand =
            IsBreak && isFoul ? InHand.Kitchen
            : isFoul ? InHand.Anywhere
            : InHand.No;
        IsBreak &= !hasShot;
        CalledPocket = null;
        if (!goesOn)
            Turn = 1 - Turn;
    }

    int OwnerOf(int ball) => IsSolid(ball) ? Solids : 1 - Solids;

    bool IsCleared(int seat)
    {
        if (Solids == Nobody)
            return false;
        var first = Solids == seat ? 1 : Eight + 1;
        return Enumerable.Range(first, 7).All(Potted.Contains);
    }
}
