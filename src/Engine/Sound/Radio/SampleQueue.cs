namespace Quorzel.Engine;

/// <summary>Samples on their way from a decoder to the mixer, each on a thread of its own.</summary>
/// <param name="capacity">A writer who is that far ahead waits.</param>
/// <param name="head">So much must be ready before anything is heard, at the start and after every gap.</param>
sealed class SampleQueue(int capacity, int head) : ISampleStream
{
    readonly object gate = new();
    readonly float[] ring = new float[capacity];
    long written,
        read;
    bool isComplete,
        isFlowing;

    public long Written
    {
        get
        {
            lock (gate)
                return written;
        }
    }

    public long Heard
    {
        get
        {
            lock (gate)
                return read;
        }
    }

    public bool IsReady
    {
        get
        {
            lock (gate)
                return HasHead;
        }
    }

    public bool HasEnded
    {
        get
        {
            lock (gate)
                return isComplete && read == written;
        }
    }

    bool HasHead => isComplete || written - read >= head;

    /// <summary>Waits for room. After <see cref="Complete"/> it takes nothing more.</summary>
    public void Write(ReadOnlySpan<float> samples)
    {
        lock (gate)
        {
            while (samples.Length > 0)
            {
                while (!isComplete && written - read == capacity)
                    Monitor.Wait(gate);
                if (isComplete)
                    return;
                var place = (int)(written % capacity);
                var count = (int)Math.Min(Math.Min(samples.Length, capacity - place), capacity - (written - read));
                samples[..count].CopyTo(ring.AsSpan(place));
                samples = samples[count..];
                written += count;
            }
        }
    }

    /// <summary>What is here is all there will be.</summary>
    public void Complete()
    {
        lock (gate)
        {
            isComplete = true;
            Monitor.PulseAll(gate);
        }
    }

    public int Read(Span<float> buffer)
    {
        lock (gate)
        {
            isFlowing |= HasHead;
            if (!isFlowing)
                return 0;
            var filled = 0;
            while (filled < buffer.Length && read < written)
            {
                var place = (int)(read % capacity);
                var count = (int)Math.Min(Math.Min(buffer.Length - filled, capacity - place), written - read);
                ring.AsSpan(place, count).CopyTo(buffer[filled..]);
                filled += count;
                read += count;
            }
            isFlowing = read < written;
            Monitor.PulseAll(gate);
            return filled;
        }
    }
}
