namespace Quorzel.Parties.Scripts.Loggers;

/// <param name="name">Without "parties_".</param>
public sealed class PartyLogger(string name) : AbstractEvent("parties_" + name);
