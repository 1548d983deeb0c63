namespace Quorzel.Engine;

/// <summary>
/// Plays the animations of a skeleton, one after the other, on the image or sprite renderer of its object. Told to play
/// what is missing, it still tells that it completed.
/// </summary>
public sealed class SkeletonPlayer : Component
{
    [Copied]
    readonly Dictionary<string, Sprite> ownPictures = [];

    [Copied]
    Skeleton? skeleton;

    [Copied]
    string skin = Skeleton.UsualSkin;
    SkeletonPose? pose;
    readonly Queue<(string Name, bool Loops, double After)> next = [];
    SkeletonMotion? motion;
    bool loops;
    double played;

    /// <summary>Once at least, if it loops.</summary>
    bool hasCompleted;

    public Skeleton? Skeleton
    {
        get => skeleton.OrNull();
        set
        {
            skeleton = value;
            if (pose is not null)
                Show();
        }
    }

    /// <summary>Parts that the skin lacks are those of the usual one.</summary>
    public string Skin
    {
        get => skin;
        set
        {
            skin = value;
            if (pose is not null)
                pose.Skin = value;
        }
    }

    /// <summary>Played from the start; empty leaves the figure at rest.</summary>
    public string FirstAnimation { get; set; } = "";

    public bool LoopsFirst { get; set; }

    /// <summary>0 stands still.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The one last played.</summary>
    public string Animation { get; private set; } = "";

    public bool IsPlaying { get; private set; }

    /// <summary>In seconds. Whoever sets it moves the figure by hand; nothing is told of an end that is reached so.</summary>
    public float Position
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, Length);
            pose?.Set(motion, field);
        }
    }

    /// <summary>Of the animation last played, in seconds.</summary>
    public float Length => motion?.Length ?? 0;

    /// <summary>Shows only the slots from one to the other, so that two players of a figure can have something between them.</summary>
    public (string? First, string? Last) Slots
    {
        get;
        set
        {
            field = value;
            pose?.Show(value);
        }
    }

    /// <summary>Told the animation's name at its end, and at the end of each pass of a loop.</summary>
    public event Action<string>? Completed;

    /// <summary>Told the animation's name when it begins.</summary>
    public event Action<string>? Started;

    /// <summary>Plays from the beginning, in place of what plays now and of what was to follow it.</summary>
    public void Play(string name, bool loops = false)
    {
        next.Clear();
        Begin(name, loops);
    }

    /// <summary>Plays after what plays now, and after what was queued before.</summary>
    /// <param name="after">Seconds from the beginning of the one before; 0 lets it come to its end.</param>
    public void Queue(string name, bool loops = false, double after = 0)
    {
        if (Animation == "")
            Begin(name, loops);
        else
            next.Enqueue((name, loops, after));
    }

    /// <summary>Gives this figure alone another picture for one of its parts; none brings back the skin's.</summary>
    public void SetPicture(string part, Sprite? picture)
    {
        if (picture == null)
            ownPictures.Remove(part);
        else
            ownPictures[part] = picture;
        pose?.Changed();
    }

    protected override void WhenCreated()
    {
        Show();
        if (FirstAnimation != "" && !IsPlaying)
            Play(FirstAnimation, LoopsFirst);
    }

    protected override void Step()
    {
        if (Speed <= 0)
            return;
        played += Time.Delta;
        if (IsPlaying)
            Advance();
        if (next.TryPeek(out var following) && (following.After > 0 ? played >= following.After : !IsPlaying || hasCompleted))
        {
            next.Dequeue();
            Begin(following.Name, following.Loops);
        }
    }

    void Begin(string name, bool isLoop)
    {
        (loops, played, hasCompleted) = (isLoop, 0, false);
        motion = Skeleton?.Motions.GetValueOrDefault(name);
        (Animation, Position, IsPlaying) = (name, 0, true);
        Guard.Raise(Started, name);
    }

    void Advance()
    {
        var reached = Position + Time.Delta * Speed;
        var isOver = reached >= Length;
        if (isOver)
            IsPlaying = loops && Length > 0;
        Position = isOver && IsPlaying ? reached % Length : reached;
        hasCompleted |= isOver;
        if (isOver)
            Guard.Raise(Completed, Animation);
    }

    protected override void WhenDestroyed() => pose?.DestroyNow();

    void Show()
    {
        pose?.DestroyNow();
        pose = null;
        if (Skeleton is not { } shown)
            return;
        pose = new SkeletonPose(shown, ownPictures) { Skin = skin };
        pose.Show(Slots);
        IShowsSprite.On(Object).Sprite = new Sprite(pose);
        motion = shown.Motions.GetValueOrDefault(Animation);
        pose.Set(motion, Position);
    }
}
