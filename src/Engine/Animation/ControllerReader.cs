using System.Globalization;

namespace Engine.Animation;

/// <summary>
/// Reads animator controllers from text. The first state is the start.
/// <code>
/// clips Animation/Hero                              where the clips are; several lines for several files
/// state Idle tag Idle                               plays the clip of its name
/// state Boo clip Scary with Class                   another clip; a class derived from StateBehaviour
/// state Nap from Offset rate Tempo                  parameters for the start time and the speed
/// like Animation/Hero                               takes over all states and transitions of another one that are not here yet
/// each                                              all clips that have no state yet become states with a trigger of their name
/// any > Fall on Fall if Variant = 1 fade .1         a transition: trigger, conditions on parameters, seconds of fade
/// any > Hit on Hit again                            also while it is being hit
/// Boo > Idle end                                    when the clip is over
/// end                                               the last line of a file; see <see cref="EndMarker"/>
/// </code>
/// </summary>
public sealed class ControllerReader
{
    const float NormalFade = .14f;

    readonly List<ClipSet> sets = [];
    readonly List<AnimatorState> states = [];
    readonly List<Transition> transitions = [];
    readonly List<string> triggers = [];
    readonly string file;
    int row;

    ControllerReader(string file) => this.file = file;

    public static AnimatorController Read(ContentFile file) => Read(EndMarker.ReadBody(file), file.RelativeName, file.Name);

    public static AnimatorController Read(string text, string file, string name, params ReadOnlySpan<ClipSet> clips)
    {
        var reader = new ControllerReader(file);
        reader.sets.AddRange(clips);
        foreach (string line in text.Split('\n'))
        {
            reader.row++;
            string[] words = line.Split('#')[0].Split((char[])[' ', '\r', '\t'], StringSplitOptions.RemoveEmptyEntries);
            if (words.Length > 0) reader.ReadLine(words);
        }
        if (reader.states.Count == 0) throw reader.Error("an animator has at least one state");
        return new() { Name = name, States = reader.states, Transitions = [.. reader.transitions], Triggers = reader.triggers };
    }

    ContentException Error(string problem) => new(file, row, problem);

    void ReadLine(string[] words)
    {
        if (words[0] == "clips" && words.Length == 2)
            sets.Add(Assets.Load<ClipSet>(words[1]) ?? throw Error($"there are no clips \"{words[1]}\""));
        else if (words[0] == "state" && words.Length > 1) states.Add(ReadState(words));
        else if (words[0] == "like" && words.Length == 2)
            AddLike(Assets.Load<AnimatorController>(words[1]) ?? throw Error($"there is no animator \"{words[1]}\""));
        else if (words[0] == "each" && words.Length == 1) AddEach();
        else if (words.Length > 2 && words[1] == ">") transitions.Add(ReadTransition(words));
        else throw Error("a line begins with \"clips\", \"state\", \"like\" or \"each\", or reads \"from > to\"");
    }

    AnimatorState ReadState(string[] words)
    {
        string name = words[1], clip = name;
        string? offset = null, rate = null;
        var tags = new List<string>();
        var behaviours = new List<string>();
        for (int i = 2; i < words.Length; i += 2)
        {
            if (i + 1 == words.Length) throw Error($"something is missing after \"{words[i]}\"");
            string value = words[i + 1];
            switch (words[i])
            {
                case "clip": clip = value; break;
                case "tag": tags.Add(value); break;
                case "with": behaviours.Add(value); break;
                case "from": offset = value; break;
                case "rate": rate = value; break;
                default: throw Error($"a state has no \"{words[i]}\"");
            }
        }
        return new() { Name = name, Clip = FindClip(clip), Tags = tags, Behaviours = behaviours, Offset = offset, Rate = rate };
    }

    Clip FindClip(string name)
    {
        foreach (var set in sets) if (set.Find(name) is { } clip) return clip;
        throw Error($"there is no clip \"{name}\"");
    }

    void AddLike(AnimatorController other)
    {
        foreach (var state in other.States) if (!states.Exists(own => own.Name == state.Name)) states.Add(state);
        foreach (var transition in other.Transitions)
            transitions.Add(transition with
            {
                From = transition.From == null ? null : FindState(transition.From.Name),
                To = FindState(transition.To.Name),
            });
        triggers.AddRange(other.Triggers.Except(triggers));
    }

    void AddEach()
    {
        foreach (var clip in sets.SelectMany(set => set.Clips))
        {
            if (states.Exists(state => state.Name == clip.Name)) continue;
            var state = new AnimatorState { Name = clip.Name, Clip = clip };
            states.Add(state);
            transitions.Add(new(null, state, Trigger(clip.Name), false, false, NormalFade, []));
            if (!clip.Loops) transitions.Add(new(state, states[0], null, true, false, NormalFade, []));
        }
    }

    Transition ReadTransition(string[] words)
    {
        var from = words[0] == "any" ? null : FindState(words[0]);
        var to = FindState(words[2]);
        int? trigger = null;
        bool atEnd = false, again = false;
        float fade = NormalFade;
        var conditions = new List<Condition>();
        for (int i = 3; i < words.Length;)
        {
            string word = words[i++];
            if (word == "end") atEnd = true;
            else if (word == "again") again = true;
            else if (i == words.Length) throw Error($"something is missing after \"{word}\"");
            else if (word == "on") trigger = Trigger(words[i++]);
            else if (word == "fade") fade = Number(words[i++]);
            else if (word is "if" or "and") conditions.Add(ReadCondition(words, ref i));
            else throw Error($"a transition has no \"{word}\"");
        }
        if (trigger == null && !atEnd && conditions.Count == 0) throw Error("a transition needs \"on\", \"if\" or \"end\"");
        return new(from, to, trigger, atEnd, again, fade, [.. conditions]);
    }

    /// <summary>"Angry", "not Angry", or "Variant = 2" with =, !, &lt; or &gt;.</summary>
    Condition ReadCondition(string[] words, ref int i)
    {
        bool isNot = words[i] == "not" && i + 1 < words.Length;
        int parameter = Animator.IdOf(words[isNot ? ++i : i]);
        i++;
        if (isNot || i + 1 >= words.Length || words[i] is not ("=" or "!" or "<" or ">")) return new(parameter, '=', isNot ? 0 : 1);
        i += 2;
        return new(parameter, words[i - 2][0], Number(words[i - 1]));
    }

    int Trigger(string name)
    {
        if (!triggers.Contains(name)) triggers.Add(name);
        return Animator.IdOf(name);
    }

    AnimatorState FindState(string name) => states.Find(state => state.Name == name) ?? throw Error($"there is no state \"{name}\" above");

    float Number(string word) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value
        : throw Error($"\"{word}\" is not a number");
}
