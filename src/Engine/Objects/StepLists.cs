/*
 * Keeps a list of components for each hook, plus a queue of those not yet started. Add and Remove
 * look up a component's hooks by its type and touch just those lists; Run calls one hook down its
 * list. Removal leaves a null gap instead of shifting entries, so hooks may enable or disable
 * components during a run. Frame steps pass over a component until it has started, so StartNew
 * must come first if new ones are to take part.
 */
namespace Quorzel.Engine;

/// <summary>The enabled components, by the frame hooks that they have, in the order they were enabled.</summary>
sealed class StepLists
{
    readonly StepList[] lists = Array.ConvertAll(Enum.GetValues<Hook>(), _ => new StepList());
    readonly Queue<Component> unstarted = new();

    public void Add(Component component)
    {
        if (!component.HasStarted)
            unstarted.Enqueue(component);
        foreach (var hook in HookTable.Of(component.GetType()))
            lists[(int)hook].Add(component);
    }

    public void Remove(Component component)
    {
        foreach (var hook in HookTable.Of(component.GetType()))
            lists[(int)hook].Remove(component);
    }

    /// <summary>Starts what was enabled since the last call, and what those starts enable in turn.</summary>
    public void StartNew()
    {
        while (unstarted.TryDequeue(out var component))
        {
            // One disabled meanwhile is queued again when it is next enabled.
            if (component.Stage == Stage.Enabled)
                component.Start();
        }
    }

    public void Run(Hook hook, bool argument = false) => lists[(int)hook].Run(hook, argument);

    sealed class StepList
    {
        readonly List<Component?> components = [];
        readonly Dictionary<Component, int> places = [];
        int gaps;
        int running;

        public void Add(Component component)
        {
            // The component must not be listed already: a second place would overwrite the first,
            // and Remove could then clear just the later entry.
            places[component] = components.Count;
            components.Add(component);
        }

        public void Remove(Component component)
        {
            if (!places.Remove(component, out var place))
                return;
            components[place] = null;
            gaps++;
        }

        public void Run(Hook hook, bool argument)
        {
            // Closing gaps moves entries, so it waits until no run, outer or nested, is on this
            // list. With 8 entries, 2 gaps stay and a third triggers it.
            if (running == 0 && gaps > components.Count / 4)
                Close();
            running++;
            // Components added by a hook land beyond this count and wait for the next run.
            var count = components.Count;
            var stepping = hook is Hook.FixedStep or Hook.Step or Hook.LateStep;
            for (var i = 0; i < count; i++)
            {
                var component = components[i];
                if (component is not null && (component.HasStarted || !stepping))
                    component.Call(hook, argument);
            }
            running--;
        }

        void Close()
        {
            components.RemoveAll(component => component is null);
            for (var i = 0; i < components.Count; i++)
                places[components[i]!] = i;
            gaps = 0;
        }
    }
}
