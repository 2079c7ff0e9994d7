/// <summary>
/// Carries letters from one room to the next, which doesn't exist yet when they are written. A letter is any object; it
/// waits under the class of the room that it is for.
/// </summary>
public sealed class Mailbox
{
    readonly Dictionary<string, List<object>> mailMap = [];

    /// <param name="letter">What to hand over.</param>
    /// <param name="replaceExisting">Throw the oldest waiting letter of the same class away.</param>
    public void AddMail<TargetType>(object letter, bool replaceExisting) => AddMail(typeof(TargetType), letter, replaceExisting);

    public void AddMail(Type target, object letter, bool replaceExisting)
    {
        if (replaceExisting) TryGetMailForMe(target.FullName!, letter.GetType().FullName!, true);
        if (!mailMap.TryGetValue(target.FullName!, out var letters)) mailMap[target.FullName!] = letters = [];
        letters.Add(letter);
    }

    /// <summary>The oldest letter of exactly this class.</summary>
    public MailType? TryGetMailForMe<MailType>(object target, bool deleteFoundLetter) where MailType : class =>
        (MailType?)TryGetMailForMe(target.GetType().FullName!, typeof(MailType).FullName!, deleteFoundLetter);

    public object? TryGetMailForMe(string targetName, string mailTypeName, bool deleteFoundLetter)
    {
        if (!mailMap.TryGetValue(targetName, out var letters)) return null;
        int place = letters.FindIndex(letter => letter.GetType().FullName == mailTypeName);
        if (place < 0) return null;
        object found = letters[place];
        if (deleteFoundLetter) letters.RemoveAt(place);
        return found;
    }
}
