namespace Quorzel.Look;

/// <summary>What only code brings up, with its texts. Entered by `[assembly: Samples&lt;PopupSamples&gt;]` above the class.</summary>
interface ISamples
{
    static abstract Dictionary<string, Action> All { get; }
}

[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
abstract class SamplesAttribute : Attribute
{
    public abstract Dictionary<string, Action> All { get; }
}

sealed class SamplesAttribute<T> : SamplesAttribute
    where T : ISamples
{
    public override Dictionary<string, Action> All => T.All;
}
