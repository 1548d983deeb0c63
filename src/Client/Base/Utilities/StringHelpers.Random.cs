namespace Quorzel;

public static partial class StringHelpers
{
    const string Digits = "0123456789";
    const string LettersAndDigits = "abcdefghijklmnopqrstuvwxyz" + Digits;

    static readonly PerRun<Random> random = new(Randomness.Generator);

    public static string RandomString(int length) => random.Value.GetString(LettersAndDigits, length);

    public static string RandomNumber(int length) => random.Value.GetString(Digits, length);
}
