/// <summary>The store of letters from one room to the next. A letter is any object, filed under the class of the receiving room.</summary>
public sealed class Mailbox
{
    readonly Dictionary<string, List<object>> mailMap = [];

    /// <param name="letter">What to hand over.</param>
    /// <param name="replaceExisting">Removes the oldest waiting letter of the same class first.</param>
    public void AddMail<TargetType>(object letter, bool replaceExisting) => AddMail(typeof(TargetType), letter, replaceExisting);

    public void AddMail(Type target, object letter, bool replaceExisting)
    {
        if (replaceExisting) TryGetMailForMe(target.FullName!, letter.GetType().FullName!, true);
        mailMap.TryAdd(target.FullName!, []);
        mailMap[target.FullName!].Add(letter);
    }

    /// <summary>The oldest letter of exactly this class, or null.</summary>
    public MailType? TryGetMailForMe<MailType>(object target, bool deleteFoundLetter) where MailType : class =>
        (MailType?)TryGetMailForMe(target.GetType().FullName!, typeof(MailType).FullName!, deleteFoundLetter);

    public object? TryGetMailForMe(string targetName, string mailTypeName, bool deleteFoundLetter)
    {
        if (!mailMap.TryGetValue(targetName, out var letters)) return null;
        int index = letters.FindIndex(letter => letter.GetType().FullName == mailTypeName);
        if (index < 0) return null;
        object found = letters[index];
        if (deleteFoundLetter) letters.RemoveAt(index);
        return found;
    }
}
