namespace Quorzel;

/// <summary>The waves on the radio follow what it does.</summary>
sealed class RadioWavesSpineAnimation : Component
{
    const string State_0 = "off",
        State_1 = "on 1",
        State_2 = "on 2",
        Trans_Loop = "tuning",
        Trans_10 = "sink 1",
        Trans_20 = "sink 2";

    public required SkeletonPlayer Waves { get; init; }

    string currentState = State_0;

    public void PlayWavesAnimation() => Play(Trans_Loop, loops: true);

    public void IdleWavesOffAnimation() => Play(State_0);

    public void IdleWavesOnAnimation() => Play(Randomness.Generator().Next(2) == 0 ? State_1 : State_2);

    public void TransitionToIdle() => Waves.Play(currentState.Contains('1') ? Trans_10 : Trans_20);

    // As long as music plays, one stretch follows the other.
    protected override void WhenCreated() =>
        Waves.Completed += name =>
        {
            if (name is State_1 or State_2)
                IdleWavesOnAnimation();
        };

    void Play(string name, bool loops = false)
    {
        currentState = name;
        Waves.Play(name, loops);
    }
}
