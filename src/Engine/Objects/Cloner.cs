/*
 * Clones scene hierarchies, components and assets on behalf of EngineObject.Instantiate. A
 * hierarchy takes two passes over the original: CopyTree builds the new objects and stores each
 * counterpart in the original's Copy link, then Fill copies the authored fields and follows those
 * links to redirect references. The links are shared state on the originals, so they must be
 * complete before Fill starts, and they are cleared afterwards even if copying throws. Component
 * fields go through a plan compiled and cached per class, while the nested Values class copies
 * containers and plain objects by their run-time type.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>
/// Deep copy of object hierarchies: authored fields are copied, and references inside the hierarchy are remapped to the copy.
/// </summary>
static class Cloner
{
    /// <summary>
    /// Concurrent because WarmUp may add plans from another thread while objects are being cloned.
    /// </summary>
    static readonly ConcurrentDictionary<Type, (Func<Component> Make, Action<Component, Component>? Fill)> plans = new();

    public static T Instantiate<T>(T original, Transform? parent, bool keepWorldPose, Action<T>? prepare) where T : EngineObject
    {
        if (original == null) throw new ArgumentNullException(nameof(original), "The object to instantiate is null or destroyed.");
        // Whatever is neither a scene object nor a component counts as an asset, for which parent
        // and keepWorldPose have no effect.
        if ((original as SceneObject ?? (original as Component)?.SceneObject) is not { } source)
        {
            var asset = (T)CopyAsset(original);
            prepare?.Invoke(asset);
            return asset;
        }

        SceneObject copy;
        T result;
        try
        {
            copy = Template.Make(() => CopyTree(source, null));
            Fill(source);
            // Has to be read before the links are cleared below.
            result = (T)Find(original)!;
        }
        finally
        {
            ClearCopyLinks(source);
        }
        copy.Name = source.Name + "(Clone)";
        // Comes before the copy joins a parent or scene, so the caller's changes are in place when
        // hooks run. If the callback sets a parent itself, the block below leaves it alone.
        prepare?.Invoke(result);
        if (copy.Transform.Parent == null)
        {
            if (parent != null) copy.Transform.SetParent(parent, keepWorldPose);
            else if (!Template.IsBeingMade) World.Current.Scenes.Active.Add(copy);
        }
        return result;
    }

    /// <summary>
    /// Field values wait for Fill, because a field may refer to an object later in the tree that
    /// has no counterpart yet.
    /// </summary>
    static SceneObject CopyTree(SceneObject from, Transform? newParent)
    {
        var to = new SceneObject(from.Name, from.Transform.CreateOfSameType(), newParent);
        to.Transform.CopyFrom(from.Transform);
        to.CopySettings(from);
        Pair(from, to);
        Pair(from.Transform, to.Transform);
        // Starts at 1 because entry 0 is the transform, which was created with the object and is
        // paired above.
        for (int i = 1; i < from.components.Count; i++)
        {
            var component = PlanOf(from.components[i].GetType()).Make();
            to.Attach(component);
            Pair(from.components[i], component);
        }
        foreach (var child in from.Transform.Children) CopyTree(child.SceneObject, to.Transform);
        return to;
    }

    static void Pair(EngineObject from, EngineObject to) => from.Copy = to;

    /// <summary>
    /// MakeCopy is shallow by default, so only settings assets get their own containers and plain
    /// data here, from unmarked fields as well as authored ones.
    /// </summary>
    static EngineObject CopyAsset(EngineObject original)
    {
        var copy = original.MakeCopy();
        copy.Name = original.Name + "(Clone)";
        if (copy is SettingsAsset)
            foreach (var field in FieldsOf(copy.GetType()))
                if (NeedsCopy(field.FieldType)) field.SetValue(copy, CopyValue(field.GetValue(copy)));
        return copy;
    }

    /// <summary>
    /// Walks the original rather than the copy, since the links lead only from original to copy.
    /// </summary>
    static void Fill(SceneObject from)
    {
        for (int i = 1; i < from.components.Count; i++)
        {
            var component = from.components[i];
            PlanOf(component.GetType()).Fill?.Invoke(component, (Component)component.Copy!);
        }
        foreach (var child in from.Transform.Children) Fill(child.SceneObject);
    }

    /// <summary>Clears the links to the copy, so that a template doesn't keep its last instance alive.</summary>
    static void ClearCopyLinks(SceneObject from)
    {
        from.Copy = null;
        foreach (var component in from.components) component.Copy = null;
        foreach (var child in from.Transform.Children) ClearCopyLinks(child.SceneObject);
    }

    /// <summary>Compiles the copying code of component classes ahead of use, on any thread. The first takes longest by far.</summary>
    internal static void WarmUp(params Type[] componentTypes)
    {
        foreach (var type in componentTypes) PlanOf(type);
    }

    /// <summary>
    /// A reference without a link points outside the hierarchy and is kept, so the clone shares
    /// that object. The "??" tests for plain null, so a reference to a destroyed object is also
    /// carried over unchanged.
    /// </summary>
    static EngineObject? Find(EngineObject? original) => original?.Copy ?? original;

    /// <summary>
    /// Threads that race for the same type may each compile a plan, but all of them get the one
    /// that was stored.
    /// </summary>
    static (Func<Component> Make, Action<Component, Component>? Fill) PlanOf(Type type) => plans.GetOrAdd(type, Plan);

    /// <summary>
    /// The class needs a parameterless constructor, which also gives unmarked fields their
    /// defaults. Authored fields must be writable: Expression.Assign rejects readonly ones,
    /// including the backing field of a get-only property.
    /// </summary>
    static (Func<Component>, Action<Component, Component>?) Plan(Type type)
    {
        var make = Expression.Lambda<Func<Component>>(Expression.New(type)).Compile();
        var from = Expression.Parameter(typeof(Component));
        var to = Expression.Parameter(typeof(Component));
        var lines = FieldsOf(type).Where(IsAuthored)
            .Select(field => CopyField(field, Expression.Convert(from, type), Expression.Convert(to, type))).ToList();
        if (lines.Count == 0) return (make, null);
        return (make, Expression.Lambda<Action<Component, Component>>(Expression.Block(lines), from, to).Compile());
    }

    /// <summary>
    /// An attribute on an auto-property isn't on its backing field, so the property is checked too.
    /// </summary>
    internal static bool IsAuthored(FieldInfo field) =>
        field.IsDefined(typeof(AuthoredAttribute)) || PropertyOf(field)?.IsDefined(typeof(AuthoredAttribute)) == true;

    /// <summary>
    /// Goes up class by class because reflection on a derived type doesn't return private base
    /// fields. Stopping before EngineObject keeps identity and destruction state out of the copy.
    /// </summary>
    internal static IEnumerable<FieldInfo> FieldsOf(Type? type)
    {
        for (; type != null && type != typeof(object) && type != typeof(EngineObject); type = type.BaseType)
            foreach (var field in type.GetFields(TypeRegistry.OwnMembers)) yield return field;
    }

    /// <summary>The auto-property that a backing field belongs to, or null.</summary>
    internal static PropertyInfo? PropertyOf(FieldInfo field)
    {
        // The compiler names the backing field of Size "<Size>k__BackingField"; characters 1 up to
        // the ">" at 5 give "Size".
        if (!field.Name.StartsWith('<')) return null;
        string name = field.Name[1..field.Name.IndexOf('>')];
        return field.DeclaringType!.GetProperty(name, TypeRegistry.OwnMembers);
    }

    static Expression CopyField(FieldInfo field, Expression from, Expression to)
    {
        if (field.DeclaringType != from.Type)
        {
            from = Expression.Convert(from, field.DeclaringType!);
            to = Expression.Convert(to, field.DeclaringType!);
        }
        // The declared type decides at compile time whether a plain assignment is enough, so
        // simple fields cost no call or boxing.
        Expression value = Expression.Field(from, field);
        if (NeedsCopy(field.FieldType))
            value = Expression.Call(typeof(Cloner), nameof(CopyValue), [field.FieldType], value);
        return Expression.Assign(Expression.Field(to, field), value);
    }

    /// <summary>False for types that plain assignment copies: primitives, enums, strings, delegates and structs of those.</summary>
    static bool NeedsCopy(Type type) => type.IsValueType
        ? !type.IsPrimitive && !type.IsEnum && FieldsOf(type).Any(field => field.FieldType != type && NeedsCopy(field.FieldType))
        : type != typeof(string) && !typeof(Delegate).IsAssignableFrom(type);

    static T CopyValue<T>(T value) => value is null ? value : (T)Values.Copy(value);

    /// <summary>Deep copy of field values: arrays, lists, sets, dictionaries, structs and authored classes.</summary>
    static class Values
    {
        static readonly ConcurrentDictionary<Type, Func<object, object>> copiers = new();

        /// <summary>
        /// Engine objects are redirected, never cloned here. Plain objects already copied aren't
        /// remembered: two fields that share a list get separate lists, and authored data must not
        /// contain cycles.
        /// </summary>
        public static object Copy(object value) =>
            value is EngineObject component ? Find(component)! : copiers.GetOrAdd(value.GetType(), CopierOf)(value);

        static Func<object, object> CopierOf(Type type)
        {
            if (type.IsSZArray) return Generic(nameof(CopyArray), type.GetElementType()!);
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
                return Generic(nameof(CopyList), type.GetGenericArguments());
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(HashSet<>))
                return Generic(nameof(CopySet), type.GetGenericArguments());
            // Accepts subclasses of Dictionary and must precede the next test, which would share
            // those without the attribute. Subclasses of List or HashSet do fall through to it.
            if (DictionaryBaseOf(type) is { } map) return Generic(nameof(CopyMap), map.GetGenericArguments());
            if (!type.IsValueType && !type.IsDefined(typeof(AuthoredAttribute))) return value => value;
            // Unlike in components, fields need no mark here. Those left out keep the value of the
            // shallow clone, so a NonSerialized reference stays shared unless OnAfterDeserialize
            // replaces it.
            var fields = FieldsOf(type).Where(field => NeedsCopy(field.FieldType) && !field.IsDefined(typeof(NonSerializedAttribute)))
                .ToArray();
            // Also clones a boxed struct into a new box, so setting fields on it doesn't touch the
            // source.
            var clone = typeof(object).GetMethod(nameof(MemberwiseClone), TypeRegistry.OwnMembers)!.CreateDelegate<Func<object, object>>();
            return value =>
            {
                (value as ISerializationCallbackReceiver)?.OnBeforeSerialize();
                object copy = clone(value);
                // After the shallow clone these fields still hold the original's references; each
                // non-null one is replaced by its own copy.
                foreach (var field in fields)
                    if (field.GetValue(copy) is { } inner) field.SetValue(copy, Copy(inner));
                (copy as ISerializationCallbackReceiver)?.OnAfterDeserialize();
                return copy;
            };
        }

        /// <summary>
        /// Reflection is needed only once per type; the cached delegate then calls the closed
        /// generic method directly.
        /// </summary>
        static Func<object, object> Generic(string method, params Type[] types) =>
            typeof(Values).GetMethod(method, BindingFlags.Static | BindingFlags.NonPublic)!
                .MakeGenericMethod(types).CreateDelegate<Func<object, object>>();

        static object CopyArray<T>(object value) => Items<T>.ArePlain ? ((T[])value).Clone() : Array.ConvertAll((T[])value, CopyItem);

        static object CopyList<T>(object value) => Items<T>.ArePlain ? new List<T>((List<T>)value) : ((List<T>)value).ConvertAll(CopyItem);

        /// <summary>
        /// Rebuilt rather than cloned, because a redirected engine object has another hash code.
        /// </summary>
        static object CopySet<T>(object value) => ((HashSet<T>)value).Select(CopyItem).ToHashSet(((HashSet<T>)value).Comparer);

        static object CopyMap<TKey, TValue>(object value) where TKey : notnull
        {
            var map = (Dictionary<TKey, TValue>)value;
            if (value.GetType() == typeof(Dictionary<TKey, TValue>))
                return map.ToDictionary(pair => CopyItem(pair.Key), pair => CopyItem(pair.Value), map.Comparer);
            // A subclass needs a public parameterless constructor. Only its entries are carried
            // over; its comparer and own fields come from that constructor.
            var copy = (Dictionary<TKey, TValue>)Activator.CreateInstance(value.GetType())!;
            foreach (var (key, item) in map) copy.Add(CopyItem(key), CopyItem(item));
            return copy;
        }

        /// <summary>The Dictionary type that a type is or derives from, or null.</summary>
        static Type? DictionaryBaseOf(Type? type)
        {
            while (type != null && !(type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>))) type = type.BaseType;
            return type;
        }

        static T CopyItem<T>(T item) => Items<T>.ArePlain || item is null ? item : (T)Copy(item);

        static class Items<T>
        {
            /// <summary>
            /// Evaluated once per element type, which spares the reflection for each item: true for
            /// int and string, false for components.
            /// </summary>
            public static readonly bool ArePlain = !NeedsCopy(typeof(T));
        }
    }
}
